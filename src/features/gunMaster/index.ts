/*
 * Registers the controller of the crossbow game as soon as the module is loaded. The controller
 * creates the battle screen and both result windows, which in turn reach it through `DI.CtrlMgr`,
 * typed by the declaration below.
 */
import { DI } from '#app/controller/di';
import { SmallGameController } from '#app/game/small-game/small-game-controller';
import { GunMaster } from './gun-master';
import { GunMasterResultFail, GunMasterResultWin } from './results';

/** Controller of the crossbow game, in which the player defends a wall. */
export class CtrlGunMaster extends SmallGameController {
  declare static readonly instance: CtrlGunMaster;

  readonly main = this.createUI(GunMaster);
  readonly GunMasterResultWin = this.createUI(GunMasterResultWin);
  readonly GunMasterResultFail = this.createUI(GunMasterResultFail);
}

DI.CtrlMgr.initCtrl(CtrlGunMaster);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlGunMaster: CtrlGunMaster;
  }
}
