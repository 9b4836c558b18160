/*
 * Creates the four popups of the feature once, as fields, and offers methods that open them. Other
 * code reaches these through `DI.CtrlMgr`, as the altar does for its records.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DragonSoulMain } from './dragon-soul-main';
import { DragonSoulRecord } from './dragon-soul-record';
import { DragonSoulReward } from './dragon-soul-reward';
import { TreasurePavilionMain } from './treasure-pavilion-main';

/** Controller of the treasure pavilion, with the dragon soul altar. */
export class CtrltreasurePavilion extends CtrlBehavior {
  /**
   * Only a type: `declare` emits no field that could hide an inherited one.
   */
  declare static readonly instance: CtrltreasurePavilion;

  readonly treasurePavilionMain = this.createUI(TreasurePavilionMain);
  readonly dragonSoulReward = this.createUI(DragonSoulReward);
  readonly dragonSoulMain = this.createUI(DragonSoulMain);
  readonly dragonSoulRecord = this.createUI(DragonSoulRecord);

  openMain(): void {
    this.treasurePavilionMain.load();
  }

  openDL(): void {
    this.dragonSoulMain.load();
  }

  openDL_record(): void {
    this.dragonSoulRecord.load();
  }

  /** @param times - the number of draws that unlocks the chest */
  openDL_reward(times: number): void {
    this.dragonSoulReward.load(times);
  }
}

/**
 * Adds the controller to the type of the registry, so that access by name is checked.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrltreasurePavilion: CtrltreasurePavilion;
  }
}
