/*
 * Sells gold to players in three ways, each with its own limit per day and, except for the free
 * one, a cost from the constants. Both branches of the purchase request go through make, which
 * checks the limit, takes the payment and counts the use; the handler then grants the returned
 * amount with gain. The counters in goldMade are the only state kept here, and the info request,
 * the limit check and the badge all derive the remaining times from them.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { CmdRedPointType, PurchaseGoldType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { dailyState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingOf } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { setBadge } from '#sandbox/red-dot/badges';
import { countRequest } from '#sandbox/task/actions';

const { Free, Lower, Advanced, All } = PurchaseGoldType;

/** Ways to buy gold, with their limits per day. */
const ways = {
  [Free]: { times: 2, column: 'freeGold', costKey: undefined },
  [Lower]: { times: 5, column: 'lowerPurchaseGold', costKey: 'lowerPurchaseCost' },
  [Advanced]: { times: 5, column: 'advancedPurchaseGold', costKey: 'advancedPurchaseCost' },
} as const;

type Way = keyof typeof ways;
const types = [Free, Lower, Advanced] as const;

const used = dailyState('goldMade', () => ({ [Free]: 0, [Lower]: 0, [Advanced]: 0 }));

export default handlers({
  CmdPlayerPurchaseGoldInfoReqMsg: player => ({
    info: types.map(type => ({
      type,
      baseGold: goldBy(player, type),
      surplusCount: timesLeft(player, type),
    })),
    nextRefreshTime: TimeUtil.getNextDay12(player.world.now) / 1000,
  }),

  CmdPlayerPurchaseGoldReqMsg(player, { type }) {
    if (type !== All) {
      return { reward: player.gain({ refId: Currency.gold, number: make(player, wayOf(type), 1) }) };
    }
    // Read before the purchases, because make raises the counters and timesLeft would be 0 for all
    // three ways afterwards. On an unused day this is [2, 5, 5], so countRequest below gets 12.
    const times = types.map(way => timesLeft(player, way));
    const number = types.reduce((sum, way, at) => sum + make(player, way, times[at]), 0);
    // With nothing left, make runs with 0 times, which passes its check and yields 0 gold.
    if (!number) refuse('次数不足');
    countRequest(
      player,
      'CmdPlayerPurchaseGoldReqMsg',
      times.reduce((sum, each) => sum + each),
    );
    return { reward: player.gain({ refId: Currency.gold, number }) };
  },
});

export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.DIAN_JIN);
  setBadge(player, CmdRedPointType.purchase_gold, isOpen ? timesLeft(player, Free) : 0);
}

/** Buys gold and returns the amount. */
function make(player: Player, way: Way, times: number): number {
  // Comes before the payment, so a purchase over the limit costs nothing and leaves the counter
  // alone.
  if (times > timesLeft(player, way)) refuse('次数不足');
  const { costKey } = ways[way];
  const cost = costKey ? settingOf('constantConfigRef', costKey) : [];
  player.pay(cost, times);
  used(player)[way] += times;
  return times * goldBy(player, way);
}

function wayOf(type: number | null | undefined): Way {
  return types.find(way => way === type) ?? refuse('配置不存在');
}

function timesLeft(player: Player, way: Way): number {
  return ways[way].times - used(player)[way];
}

/**
 * The buff counts in ten-thousandths: 1000 gold with a buff of 2500 become 1000 * 1.25 = 1250.
 * Rounding down happens per purchase, before make multiplies by the times.
 */
function goldBy(player: Player, way: Way): number {
  const amount = getRow('playerLevelRef', player.role.level, 'playerLevelRefId')[ways[way].column] ?? 0;
  return Math.floor(amount * (1 + systemEffect(player, 'purchaseGoldBuff') / 10_000));
}
