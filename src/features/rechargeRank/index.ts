/*
 * Importing this module registers the controller of the recharge ranking, which creates the
 * layer's proxy. The declaration at the end gives it a type on CtrlMgr.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { RechargeRankMain } from './recharge-rank-main';

/** Daily recharge ranking. */
export class CtrlRechargeRank extends CtrlBehavior {
  declare static readonly instance: CtrlRechargeRank;

  readonly RechargeRankMain = this.createUI(RechargeRankMain);
}

DI.CtrlMgr.initCtrl(CtrlRechargeRank);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRechargeRank: CtrlRechargeRank;
  }
}
