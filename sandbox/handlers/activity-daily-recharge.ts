/*
 * Gives out rewards for the amount recharged since midnight. The player's recharges are summed
 * anew on each request and compared with the table's thresholds, while `taken` remembers the rows
 * claimed today. The badge shows how many rewards are reached but unclaimed.
 */
import { CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import type { Displays } from '../activities';
import { setBadge } from '../badges';
import { deedsSince } from '../deeds';
import { dailyState } from '../feature-state';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { openingTime } from '../servers';
import { getRow, rows } from '../tables';

/** The rewards that a player has taken today. */
const taken = dailyState('dailyRecharge', () => [] as number[]);

export default handlers({
  CmdDayAccumuRechargeInfoReqMsg: player => ({
    number: charged(player),
    items: taken(player).map(refId => ({ refId, status: 1 })),
  }),

  CmdDayAccumuRechargeTakeReqMsg(player, { refId }) {
    const { number, openDay, reward } = getRow('dayAccumuRechargeRef', refId);
    if (openDay > dayOf(player)) refuse('尚未开启');
    if (taken(player).includes(refId)) refuse('已领取');
    if (charged(player) < number) refuse('累充金额不足');
    // Noted before the reward is given, so that a second request for the same row is refused.
    taken(player).push(refId);
    return { reward: player.gain(reward) };
  },
});

export const displays: Displays = { dailyRecharge: () => ({}), ACT_DayFirstCharge: () => ({}) };

export const enter = light;
/**
 * Runs after requests as well, so the badge drops as soon as a reward is taken.
 */
export const afterRequest = light;

function light(player: Player): void {
  const reached = rows('dayAccumuRechargeRef').rows.filter(
    ({ number, openDay }) => openDay <= dayOf(player) && number <= charged(player),
  );
  const waiting = reached.filter(({ refId }) => !taken(player).includes(refId));
  setBadge(player, CmdRedPointType.day_accu_recharge, waiting.length);
}

/** Today, ten for each yuan. Vouchers counted when they were bought. */
const charged = (player: Player): number =>
  deedsSince(player, 'rechargeRMB', TimeUtil.getNowDayZero(player.world.now));

/** How old the server is, in days that have begun. */
function dayOf({ serverId, world }: Player): number {
  // Both times are cut to midnight, so days change at midnight rather than 24 hours after opening.
  // A server opened at 23:00 is on day 2 at 1:00.
  const opening = TimeUtil.getNowDayZero(openingTime(world, serverId));
  return (TimeUtil.getNowDayZero(world.now) - opening) / 86_400_000 + 1;
}
