import { CmdRedPointType, GodDemonState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { Displays } from '#sandbox/events/activities';
import { offerTimeOf } from '#sandbox/events/runs';
import { sendMail } from '#sandbox/mail/mails';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsBetween } from '#sandbox/task/actions';

/**
 * Returns the time of the offer, or `undefined` while it isn't running. Any payment during this time earns the gift.
 */
const offerNow = (world: World) => offerTimeOf(world, 'shenmowushuang');

/** The player's latest offer, in seconds, and whether its gift was claimed. */
const gifts = playerState('godDemon', () => ({ start: 0, end: 0, isTaken: false }));

const award = (): readonly Goods[] => settingOf('rechargeConfigRef', 'godDemonAward');

export const displays: Displays = {
  shenmowushuang(player) {
    const time = offerNow(player.world);
    return time && { endTime: time.end };
  },
};

export default handlers({
  CmdRechargeGodDemonInfoReqMsg(player) {
    renew(player);
    return { rechargeNum: charged(player), endTime: gifts(player).end, state: stateOf(player) };
  },

  CmdRechargeGodDemonRewardReqMsg(player) {
    renew(player);
    const gift = gifts(player);
    if (!gift.end) refuse('活动已结束');
    if (gift.isTaken) refuse('已领取');
    if (!charged(player)) refuse('活动期间充值后可领取');
    gift.isTaken = true;
    return { reward: player.gain(award()) };
  },
});

export const afterRequest = renew;

/** Switches to the current offer. Mails the unclaimed gift of the previous one. */
function renew(player: Player): void {
  const gift = gifts(player);
  const { start = 0, end = 0 } = offerNow(player.world) ?? {};
  if (gift.start !== start) {
    if (stateOf(player) === GodDemonState.CAN_RECEIVE) {
      sendMail(player, {
        title: '神魔无双：未领奖励',
        content: '主公亲启：<br/>“神魔无双”已落幕，主公的厚礼尚未领取，现随信奉上。',
        goods: award(),
        sent: gift.end,
      });
    }
    Object.assign(gift, { start, end, isTaken: false });
  }
  setBadge(player, CmdRedPointType.god_demon, Number(stateOf(player) === GodDemonState.CAN_RECEIVE));
}

function stateOf(player: Player): GodDemonState {
  if (gifts(player).isTaken) return GodDemonState.RECEIVED;
  return charged(player) ? GodDemonState.CAN_RECEIVE : GodDemonState.NOT_RECEIVE;
}

/** Returns the payments during the offer, in tenths of a yuan. Buying vouchers counts, too. */
function charged(player: Player): number {
  const { start, end } = gifts(player);
  const sums = ['recharge', 'rechargeRMB'].map(action =>
    actionsBetween(player, action, start * 1000, end * 1000),
  );
  return Math.max(...sums);
}
