import { modelOf } from '#app/base/model-of';
import { CampTowers } from './camp-towers';
import { ClimbTower } from './climb-tower';

/** Climb tower and camps' towers. Members of the latter end in `Camp`. */
export class ModelTower extends modelOf({ climb: ClimbTower, camps: CampTowers }) {
  declare static readonly instance: ModelTower;

  /** Whether the player watches the battles of these towers. */
  ishowBattle = true;
  /** Debug flag: opens the trial tower at any level. */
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
