/*
 * Registers the event's controller when the module is imported and gives it the main window.
 * `openMain` hands the optional page on to the window; the entry on the main screen passes none.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { eQilinAppearActivityType } from './event';
import { QilinAppearMain } from './main';

/** The fiery kirin event. */
export class CtrlqilinAppear extends CtrlBehavior {
  declare static readonly instance: CtrlqilinAppear;

  readonly main = this.createUI(QilinAppearMain);

  openMain(page?: eQilinAppearActivityType): void {
    this.main.load(page);
  }
}

DI.CtrlMgr.initCtrl(CtrlqilinAppear);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlqilinAppear: CtrlqilinAppear;
  }
}
