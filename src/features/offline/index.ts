/*
 * Registers the controller that owns the window for offline activities; `openMain` is the way in
 * for the entry on the main screen.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { RechargeActivity } from './recharge-activity';

export class CtrlOffline extends CtrlBehavior {
  declare static readonly instance: CtrlOffline;

  readonly rechargeActivity = this.createUI(RechargeActivity);

  openMain(): void {
    this.rechargeActivity.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlOffline);

/**
 * Adds the controller to the shared interface, so that other code can reach it with its type.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlOffline: CtrlOffline;
  }
}
