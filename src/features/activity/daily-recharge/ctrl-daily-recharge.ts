/*
 * Creates the controller that holds the daily payment screen, and registers it with `CtrlMgr` when
 * the module is loaded. The merged interface makes it known there by type.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DailyRechargeMain } from './daily-recharge-main';

/** Rewards for the amount paid within a day. */
export class CtrlDailyRecharge extends CtrlBehavior {
  declare static readonly instance: CtrlDailyRecharge;

  readonly dailyRecharge = this.createUI(DailyRechargeMain);
}

DI.CtrlMgr.initCtrl(CtrlDailyRecharge);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlDailyRecharge: CtrlDailyRecharge;
  }
}
