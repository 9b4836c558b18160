/*
 * Creates the gift screen's proxy in a controller of its own and registers that controller as a
 * side effect of importing the module.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { PerfectGift } from './perfect-gift';

export class CtrlPerfect extends CtrlBehavior {
  declare static readonly instance: CtrlPerfect;

  readonly perfectGift = this.createUI(PerfectGift);
}

DI.CtrlMgr.initCtrl(CtrlPerfect);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlPerfect: CtrlPerfect;
  }
}
