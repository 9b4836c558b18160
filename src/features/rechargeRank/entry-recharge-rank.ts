/*
 * Entry of the main screen that loads the layer of the recharge ranking.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  RECHARGE_RANK: {
    open: () => DI.CtrlMgr.getCtrlRechargeRank(ranking => ranking.RechargeRankMain.load()),
  },
} satisfies Entries;
