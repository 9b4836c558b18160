/*
 * Describes two service entries of the main UI: what they open, which tables they need and when
 * they show. Both need the server's switch and a minimum age of the character; `SVIP` also needs a
 * minimum payment.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { TimeUtil } from '#app/utils/time-util';

type ServiceTable = 'customerServiceConfigRef' | 'extraVipServiceConfigRef';

/** Minimum payment for the service, 10 for each yuan, if the table lacks it. */
const usualRechargeLimit = 200;

const config = () => DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;

function isLongHere(table: ServiceTable): boolean {
  const { registerTime = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  const { h: hours } = TimeUtil.timeSec2HMS((TimeUtil.now() - Number(registerTime)) / 1000);
  // A day that has begun counts in full: 25 hours give ceil(25 / 24) = 2. A missing limit becomes
  // 0 and lets everyone pass.
  return Math.ceil(hours / 24) >= (DI.Ref.findSetting(table, 'svipCharacterDayLimit') ?? 0);
}

export default {
  SVIP: {
    open: () => DI.CtrlMgr.CtrlVip.openLayerSVIP(),
    tables: ['customerServiceConfigRef'],
    isShown() {
      const { trueRechargeNum } = DI.ModelMgr.ModelRecharge;
      // With `||` a limit of 0 in the table is replaced as well.
      const limit = DI.Ref.findSetting('customerServiceConfigRef', 'svipRechargeLimit') || usualRechargeLimit;
      return !!config().svipOpen && trueRechargeNum >= limit && isLongHere('customerServiceConfigRef');
    },
  },
  Extra_SVIP: {
    open: () => DI.CtrlMgr.CtrlVip.openExtraVip(),
    tables: ['extraVipServiceConfigRef'],
    badges: ['RDExtraVIPReward'],
    isShown: () => !!config().extraVipOpen && isLongHere('extraVipServiceConfigRef'),
  },
} satisfies Entries;
