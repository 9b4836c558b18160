/*
 * Importing this module is enough to register the controller: `initCtrl` runs at load, and the
 * declaration at the end types `DI.CtrlMgr.CtrlDuanWu`.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DuanWuMain } from './main';

/** Controller of the dragon boat festival. */
export class CtrlDuanWu extends CtrlBehavior {
  declare static readonly instance: CtrlDuanWu;

  readonly DuanWuMain = this.createUI(DuanWuMain);
}

DI.CtrlMgr.initCtrl(CtrlDuanWu);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlDuanWu: CtrlDuanWu;
  }
}
