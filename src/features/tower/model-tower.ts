import { modelOf } from '#app/base/model-of';
import { CampTowers } from './camp-towers';
import { ClimbTower } from './climb-tower';

/** The climb tower and, in members that end in `Camp`, the towers of the camps. */
export class ModelTower extends modelOf({ climb: ClimbTower, camps: CampTowers }) {
  declare static readonly instance: ModelTower;

  /** Whether the player watches the battles of these towers. */
  ishowBattle = true;
  /** For developers: the trial tower opens to everybody. */
  IN_KEY = false;

  override async exit(): Promise<void> {
    await super.exit();
    this.ishowBattle = true;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTower: ModelTower;
  }
}
