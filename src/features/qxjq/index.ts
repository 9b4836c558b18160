/*
 * Owns the two screens of the pass and registers their controller as soon as the module is
 * imported, so other code can open and close the purchase panel through it.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { QXJQBuy } from './buy';
import { QXJQMain } from './main';

/** Season pass. */
export class CtrlQXJQ extends CtrlBehavior {
  declare static readonly instance: CtrlQXJQ;

  readonly mainLayer = this.createUI(QXJQMain);

  readonly buyPanel = this.createUI(QXJQBuy);

  loadBuyPanel(): void {
    this.buyPanel.load();
  }

  unLoadBuyPanel(): void {
    this.buyPanel.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlQXJQ);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlQXJQ: CtrlQXJQ;
  }
}
