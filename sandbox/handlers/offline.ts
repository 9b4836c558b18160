/*
 * Rewards players by letter for what they have paid, and once for a review. On entering and after
 * requests, the sums of today and of all time are compared with the tiers of their tables. Each
 * sum has a state that remembers how far it has been rewarded, which keeps a tier from being sent
 * twice. A display reminds players of it on some days.
 */
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import type { Displays } from '../activities';
import { deedsSince } from '../deeds';
import { timeOf } from '../events/runs';
import { dailyState, playerState } from '../feature-state';
import { sendLetter } from '../letters';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { rows } from '../tables';

const known = playerState('offline', () => ({ hasReviewed: false, rewarded: 0 }));
const today = dailyState('offlineToday', () => ({ rewarded: 0 }));

/** In thousandths of a yuan. What vouchers pay doesn't count. */
const paidSince = (player: Player, moment: number): number => deedsSince(player, 'rechargeRMB', moment) * 100;
const paidToday = (player: Player): number => paidSince(player, TimeUtil.getNowDayZero(player.world.now));

export default handlers({
  CmdRechargeHaoPingInfoReqMsg: player => ({
    take: Number(known(player).hasReviewed),
    todayReal: paidToday(player),
    historyReal: paidSince(player, 0),
  }),

  /** Nobody can see from here whether there is a review. */
  CmdRechargeHaoPingRewardReqMsg(player) {
    const state = known(player);
    if (state.hasReviewed) refuse('奖励已领取');
    // One mark serves both sides: it refuses a second reward here and is shown as `take` in the
    // info.
    state.hasReviewed = true;
    return { reward: player.gain(rows('rechargeActivityCommentRef').rows[0].reward) };
  },
});

/** Players are reminded of it every other week. */
const calendar = { days: 3, every: 14, from: 11 };

export const displays: Displays = {
  offline: ({ world }) => (timeOf(world, calendar) ? {} : undefined),
};

export const enter = sendRewards;
/**
 * A charge made while playing thus earns its letter without a new login.
 */
export const afterRequest = sendRewards;

/** What charges have earned comes by letter. */
function sendRewards(player: Player): void {
  sendReached(player, '单日充值', rows('rechargeActivityDailyRef').rows, today(player), paidToday(player));
  sendReached(player, '历史充值', rows('rechargeActivityTotalRef').rows, known(player), paidSince(player, 0));
}

function sendReached(
  player: Player,
  name: string,
  tiers: readonly RefRow<'rechargeActivityDailyRef'>[],
  state: { rewarded: number },
  paid: number,
): void {
  for (const { number, reward } of tiers) {
    // With 6000 rewarded and 30000 paid, a tier of 6000 is skipped, while those of 10000 and 30000
    // are both sent.
    if (number <= state.rewarded || number > paid) continue;
    const content = `主公亲启：<br/>主公${name}已达${number / 1000}元，特备薄礼，随信奉上。`;
    sendLetter(player, { title: `线下活动：${name}`, content, goods: reward });
  }
  // The sum itself is kept, not the last tier reached. It has to be set after the loop, which
  // still compares with the old one.
  state.rewarded = paid;
}
