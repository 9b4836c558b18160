/*
 * Rewards players for the number of days on which they paid, in cycles that follow each other.
 * Both handlers and `afterRequest` go through `counted`, which first brings the stored cycle up to
 * date, so their checks and the badge include today's payments.
 */
import { CmdRedPointType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { hasPaidOn } from '#sandbox/recharge/orders';
import { setBadge } from '#sandbox/red-dot/badges';

const cycles = playerState('chargeDays', () => ({
  order: 1,
  /** Number of days in this cycle on which the player has paid. */
  days: 0,
  /** Start of the first day that isn't counted yet; 0 before the first count. */
  next: 0,
  taken: [] as number[],
}));

export default handlers({
  CmdAccumulativeDayInfoReqMsg(player) {
    const { order, days, taken } = counted(player);
    return { refId: [...taken], order, cumulativeChargeDays: days };
  },

  CmdAccumulativeDayRewardReqMsg(player, { refId }) {
    const cycle = counted(player);
    const gift = getRow('accumulativeDayRef', refId);
    const gifts = giftsOf(cycle.order);
    // Also refuses gifts of another cycle.
    if (!gifts.includes(gift) || cycle.taken.includes(refId)) refuse('已领取');
    if (cycle.days < gift.day) refuse('充值天数不足');
    cycle.taken.push(refId);
    if (gifts.every(each => cycle.taken.includes(each.refId))) {
      // Days beyond the longest gift carry over: with 9 paid days and a longest gift of 7, the
      // next cycle starts at 2. The cycle is changed in place, since it is the player's stored
      // state.
      const days = cycle.days - Math.max(...gifts.map(each => each.day));
      Object.assign(cycle, { order: cycle.order + 1, days, taken: [] });
    }
    return { refId, reward: player.gain(gift.reward) };
  },
});

export function afterRequest(player: Player): void {
  const { order, days, taken } = counted(player);
  const waiting = giftsOf(order).filter(gift => gift.day <= days && !taken.includes(gift.refId));
  setBadge(player, CmdRedPointType.ac_accumulative_day, waiting.length);
}

/** Returns the current cycle, including payments since the last call. */
function counted(player: Player) {
  const cycle = cycles(player);
  const today = player.world.today;
  // A paid day moves `next` past it and so counts once. If today is unpaid, `next` stays on it,
  // and a later payment today still counts.
  for (let date = cycle.next || today; date <= today; date += day) {
    const hasPaid = hasPaidOn(player, date);
    cycle.days += Number(hasPaid);
    cycle.next = hasPaid ? date + day : date;
  }
  return cycle;
}

/**
 * Both ends of the range are included.
 */
const giftsOf = (order: number): RefRow<'accumulativeDayRef'>[] =>
  rows('accumulativeDayRef').rows.filter(({ minOrder, maxOrder }) => minOrder <= order && order <= maxOrder);
