/*
 * Creates the soul hall's controller with its one window and registers it with `DI.CtrlMgr` on
 * import; the module declaration adds it to the manager's types.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { Tianminghundian } from './tianminghundian';

export class CtrlTianminghundian extends CtrlBehavior {
  declare static readonly instance: CtrlTianminghundian;

  readonly Tianminghundian = this.createUI(Tianminghundian);
}

DI.CtrlMgr.initCtrl(CtrlTianminghundian);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTianminghundian: CtrlTianminghundian;
  }
}
