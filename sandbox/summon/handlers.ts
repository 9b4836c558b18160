/*
 * Answers the requests about summon pools and keeps their badges up to date. Single and ten draws
 * go through `recruit`, which checks the pool's conditions, uses a free draw or calls `payFor`,
 * and then draws and hands over the heroes. Ten draws from a pool of type `CRAZY_THOUSAND` go to
 * `drawForQueue` instead. The daily `freeDraws` state links the parts: `recruit` raises it, while
 * `infoOf` and `freeDrawsLeft` read it.
 */
import {
  ePOOL_PRICE,
  friendshipPoolId,
  SUMMON_TYPE_NORMAL,
  SUMMON_TYPE_SUPER,
  scorePoolId,
  vipForScorePool,
} from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdGoodsList, CmdSummonPoolInfo, CmdSummonVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import type { Body } from '#framework/proto/messages';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { drawFrom, drawsFrom, toDrawnItem } from '#sandbox/economy/draws';
import { hasRoom } from '#sandbox/economy/goods';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince, countAction } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { drawForQueue } from './handlers-crazy-thousand';

type Pool = RefRow<'poolInfoRef'>;

/**
 * Free draws used today by pool id. A pool without an entry hasn't been used, so readers fall back
 * to 0.
 */
const freeDraws = dailyState('freeDraws', () => ({ used: {} as Record<number, number> }));

/**
 * The key must match the one that `recruit` passes to `countAction`, or the tasks stay at 0.
 */
export const taskProgress: TaskProgress = {
  /** Number of heroes drawn from one pool. */
  drawnFrom: (player, { condition }, since) => actionsSince(player, `draw ${condition}`, since),
};

export default handlers({
  /** The client expects the first two pools in this order. */
  CmdSummonInfoReqMsg(player) {
    // The table may list the first two pools again. The `Set` drops repeated ids and keeps the
    // position of their first occurrence.
    const others = rows('poolInfoRef').rows.map(({ refId }) => refId);
    return {
      info: [...new Set([SUMMON_TYPE_SUPER, SUMMON_TYPE_NORMAL, ...others])].map(pool =>
        infoOf(player, pool),
      ),
    };
  },

  CmdSummonFreeTimeReqMsg(player, { poolRefId }) {
    // The count is that of free draws already used, not of those left.
    const { freeSummonTimes, nexFreeSummonTimeSeconds } = infoOf(player, poolRefId);
    return { count: freeSummonTimes, lastFreeSummonTimeSeconds: nexFreeSummonTimeSeconds };
  },

  CmdSummonOnceReqMsg(player, { poolRefId }) {
    // `recruit` has to run before `infoOf`, so that the info includes this draw.
    const { drawn, resolveReward } = recruit(player, poolRefId, 1);
    return { item: drawn[0], poolRefId, info: infoOf(player, poolRefId), resolveReward };
  },

  CmdSummonTenTimesReqMsg(player, { poolRefId, index }) {
    // This has to be decided before `recruit`, which refuses pools of this type.
    const isEvent = getRow('poolInfoRef', poolRefId).type === ePOOL_PRICE.CRAZY_THOUSAND;
    if (isEvent) return { item: drawForQueue(player, index), poolRefId, index };
    const { drawn, resolveReward } = recruit(player, poolRefId, 10);
    return { item: drawn, poolRefId, index, resolveReward };
  },
});

/** Lights the badges for free draws, and for ten draws that the player can pay for. */
export function afterRequest(player: Player): void {
  // Gives the number of free draws left or, if that is 0, 1 when ten draws are affordable and 0
  // otherwise.
  const calls = (pool: number) => freeDrawsLeft(player, pool) || Number(canPayForTen(player, pool));
  setBadge(player, CmdRedPointType.summon, calls(SUMMON_TYPE_NORMAL) || calls(friendshipPoolId), 1);
  setBadge(player, CmdRedPointType.summon, calls(SUMMON_TYPE_SUPER), 2);
}

function canPayForTen(player: Player, poolRefId: number): boolean {
  const { callVoucher, oncePrice } = getRow('poolInfoRef', poolRefId);
  // Looks at the first price alone, vouchers before the other price. With 9 vouchers at one per
  // draw the result is false, although `payFor` could make up for the tenth.
  const [{ refId, number }] = [...callVoucher, ...oncePrice];
  return player.count(refId) >= 10 * number;
}

interface Recruited {
  drawn: Body<CmdSummonVO>[];
  /** Additional goods for each draw from the pool. */
  resolveReward?: Body<CmdGoodsList>;
}

/** Draws heroes from a pool and takes the price. */
function recruit(player: Player, poolRefId: number, count: number): Recruited {
  const pool = getRow('poolInfoRef', poolRefId);
  if (pool.type === ePOOL_PRICE.CRAZY_THOUSAND) refuse('每次须抽十位武将');
  if (poolRefId === scorePoolId && player.role.vipLevel < vipForScorePool) refuse('VIP等级不足');
  // Rules of individual pools are optional. `check` runs before anything is taken, `drawn` after
  // the heroes are handed over.
  const rules = player.world.rules.pools[poolRefId];
  rules?.check?.(player, count);
  // Ten draws don't use up free ones, even if some are left.
  if (count === 1 && freeDrawsLeft(player, poolRefId) > 0) {
    const { used } = freeDraws(player);
    used[poolRefId] = (used[poolRefId] ?? 0) + 1;
  } else {
    payFor(player, pool, count);
  }
  const drawn = Array.from({ length: count }, () => drawFrom(player, poolRefId));
  // Room can be checked only once the heroes are known, which is after the payment. The refusal
  // throws, and the vouchers are still there afterwards, as the test for a lack of room shows.
  if (!hasRoom(player, drawn)) refuse('武将格子不足');
  player.gain(drawn);
  const resolveReward = pool.point && player.gain(pool.point, count);
  rules?.drawn?.(player, drawn);
  countAction(player, `draw ${poolRefId}`, count);
  return { drawn: drawn.map(toDrawnItem), resolveReward };
}

/** Pays for draws. Missing vouchers are replaced by the pool's other price, if it has one. */
function payFor(player: Player, { callVoucher, oncePrice, tenPrice }: Pool, count: number): void {
  const [price] = [...callVoucher, ...oncePrice];
  const needed = price.number * count;
  const canMakeUp = callVoucher.length > 0 && oncePrice.length > 0;
  // Counts vouchers. With 7 of 10 needed vouchers, 3 are missing: 7 vouchers are paid here and the
  // rest in the other price. Without a second price nothing counts as missing, and the full amount
  // is demanded.
  const missing = canMakeUp ? Math.max(needed - player.count(price.refId), 0) : 0;
  player.pay({ refId: price.refId, number: needed - missing });
  if (!missing) return;
  const [{ refId, number }] = oncePrice;
  player.pay({ refId, number: count > 1 ? priceOfTen(number, missing, tenPrice) : number * missing });
}

/** Price for missing vouchers in ten draws. It has a discount: the pool's own, or the general one. */
function priceOfTen(once: number, missing: number, tenPrice: Pool['tenPrice']): number {
  // Rounds down per draw before multiplying: a ten price of 1995 makes 199 per missing voucher, so
  // 3 cost 597.
  if (tenPrice) return Math.floor(tenPrice[0].number / 10) * missing;
  // The setting is in thousandths. At 900, 3 missing vouchers at 15 each cost 40.5, rounded up to
  // 41.
  const share = settingOf('constantConfigRef', 'summonDiamondRatio') / 1000;
  return Math.ceil(once * missing * share);
}

/**
 * The pool's own `info` is spread last, so its values replace the general ones.
 */
function infoOf(player: Player, poolRefId: number): Body<CmdSummonPoolInfo> {
  const { now } = player.world;
  return {
    poolRefId,
    freeSummonTimes: freeDraws(player).used[poolRefId] ?? 0,
    nexFreeSummonTimeSeconds: Math.ceil((TimeUtil.getNextDay12(now) - now) / 1000),
    summonCount: drawsFrom(player, poolRefId).count,
    ...player.world.rules.pools[poolRefId]?.info?.(player),
  };
}

export function freeDrawsLeft(player: Player, poolRefId: number): number {
  return getRow('poolInfoRef', poolRefId).freeCount - (freeDraws(player).used[poolRefId] ?? 0);
}
