/*
 * Creates the event's controller with its main window and registers it with `DI.CtrlMgr` on
 * import; the module declaration adds it to the manager's types.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { TongQueXunFangMain } from './main';

/** The bronze sparrow event. */
export class CtrlTongQueXunFang extends CtrlBehavior {
  declare static readonly instance: CtrlTongQueXunFang;

  readonly tongQueXunFangMain = this.createUI(TongQueXunFangMain);
}

DI.CtrlMgr.initCtrl(CtrlTongQueXunFang);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlTongQueXunFang: CtrlTongQueXunFang;
  }
}
