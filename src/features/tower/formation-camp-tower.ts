import { Camp, campNames } from '#app/enum/camp';
import { FormationType } from '#app/enum/formation';
import { FormationMode } from '#app/game/hero/formation/formation-mode';

const { campTower_1 } = FormationType;

/** The teams for the towers of the camps, to which only heroes of that camp are let in. */
export default class CampTowerMode extends FormationMode {
  static override readonly teams = campNames.map((_name, at) => campTower_1 + at);

  override readonly onlyCamp: number = Camp.wei + this.teamRefId - campTower_1;
}
