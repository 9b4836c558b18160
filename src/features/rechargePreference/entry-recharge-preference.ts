/*
 * Entry of the main screen that loads the layer with the offers and shows their combined badge.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RECHARGE_PREFERENCE: {
    open: () => DI.CtrlMgr.getCtrlRechargePreference(markets => markets.RechargePreferenceMain.load()),
    badges: ['RDRechargePreferenceTabAll'],
  },
} satisfies Entries;
