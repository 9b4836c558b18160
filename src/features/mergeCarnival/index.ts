/*
 * Creates the event's main window in a controller, and registers that controller as soon as the
 * module is imported. The declaration adds its type to `CtrlMgr`.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { MergeCarnivalMain } from './main';

/** Event after a server merge. */
export class CtrlMergeCarnival extends CtrlBehavior {
  declare static readonly instance: CtrlMergeCarnival;

  readonly main = this.createUI(MergeCarnivalMain);
}

DI.CtrlMgr.initCtrl(CtrlMergeCarnival);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMergeCarnival: CtrlMergeCarnival;
  }
}
