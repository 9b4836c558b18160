/*
 * Importing this module registers the controller with CtrlMgr, and the controller creates the
 * proxy of the layer with the offers.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { RechargePreferenceMain } from './recharge-preference-main';

/** Offers for a player's first days on a server. */
export class CtrlRechargePreference extends CtrlBehavior {
  declare static readonly instance: CtrlRechargePreference;

  readonly RechargePreferenceMain = this.createUI(RechargePreferenceMain);
}

DI.CtrlMgr.initCtrl(CtrlRechargePreference);

/**
 * Merged into the manager's own interface, so that `DI.CtrlMgr.CtrlRechargePreference` has a type.
 * It has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRechargePreference: CtrlRechargePreference;
  }
}
