import type { RefRow } from '#app/ref/ref-rows';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import type { Displays } from '#sandbox/events/activities';
import { offerTimeOf } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { actionsOn, actionsSince } from '#sandbox/task/actions';

const offlineState = playerState('offline', () => ({ hasReviewed: false, rewarded: 0 }));
/** The day whose payments are being counted, and the amount that was already rewarded. */
const counted = playerState('offlineDay', () => ({ day: 0, rewarded: 0 }));

/** Amounts in thousandths of a yuan. Payments with vouchers don't count. */
const paidEver = (player: Player): number => actionsSince(player, 'rechargeRMB', 0) * 100;
const paidOn = (player: Player, day: number): number => actionsOn(player, 'rechargeRMB', day) * 100;

export default handlers({
  CmdRechargeHaoPingInfoReqMsg: player => ({
    take: Number(offlineState(player).hasReviewed),
    todayReal: paidOn(player, player.world.today),
    historyReal: paidEver(player),
  }),

  /** Rewards the player for a review in the app store, which the server can't verify. */
  CmdRechargeHaoPingRewardReqMsg(player) {
    const state = offlineState(player);
    if (state.hasReviewed) refuse('奖励已领取');
    state.hasReviewed = true;
    return { reward: player.gain(rows('rechargeActivityCommentRef').rows[0].reward) };
  },
});

export const displays: Displays = {
  offline: ({ world }) => (offerTimeOf(world, 'offline') ? {} : undefined),
};

/** Sends rewards for payments by mail. Payments of the previous day may have been confirmed after the player left. */
export function afterRequest(player: Player): void {
  const state = counted(player);
  for (const day of new Set([state.day, player.world.today])) {
    if (state.day !== day) Object.assign(state, { day, rewarded: 0 });
    sendReached(player, '单日充值', rows('rechargeActivityDailyRef').rows, state, paidOn(player, day));
  }
  sendReached(
    player,
    '历史充值',
    rows('rechargeActivityTotalRef').rows,
    offlineState(player),
    paidEver(player),
  );
}

function sendReached(
  player: Player,
  name: string,
  tiers: readonly RefRow<'rechargeActivityDailyRef'>[],
  state: { rewarded: number },
  paid: number,
): void {
  for (const { number, reward } of tiers) {
    if (number <= state.rewarded || number > paid) continue;
    const content = `主公亲启：<br/>主公${name}已达${number / 1000}元，特备薄礼，随信奉上。`;
    sendMail(player, { title: `线下活动：${name}`, content, goods: reward });
  }
  state.rewarded = paid;
}
