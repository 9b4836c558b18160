import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { RechargeFundMain } from './recharge-fund-main';

/** Funds: bought once, they pay rewards as the player progresses. */
export class CtrlrechargeFund extends CtrlBehavior {
  declare static readonly instance: CtrlrechargeFund;

  readonly RechargeFundMain = this.createUI(RechargeFundMain);
}

DI.CtrlMgr.initCtrl(CtrlrechargeFund);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlrechargeFund: CtrlrechargeFund;
  }
}
