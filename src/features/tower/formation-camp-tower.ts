import { Camp, campNames } from '#app/enum/camp';
import { FormationType } from '#app/enum/formation';
import { FormationMode } from '#app/game/hero/formation/formation-mode';

const { campTower_1 } = FormationType;

/** Teams for the camps' towers. Only heroes of the same camp can join. */
export default class CampTowerMode extends FormationMode {
  static override readonly teams = campNames.map((_name, at) => campTower_1 + at);

  override readonly onlyCamp: number = Camp.wei + this.teamRefId - campTower_1;
}
