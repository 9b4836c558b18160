/*
 * Rewards the player for sharing the game, once per day. The day's status moves from not achieved
 * to claimable when a share is reported, and to claimed when the reward is taken. The requests,
 * the list of claimable rewards and the badge all read this one status.
 */
import { CmdRedPointType, CmdShareGiftRewardStatus, CmdShareGiftRewardType } from '#app/generated/enums';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingOf } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { type Claimables, dailyRewards } from '#sandbox/task/progress';

const { NOT_ACHIEVE, CAN_ACHIEVE, ACHIEVE_REWARD, NOT_ACTIVE } = CmdShareGiftRewardStatus;

const today = dailyState('shares', () => ({ status: NOT_ACHIEVE, count: 0 }));

/** State of today's shares. The reward for adding the game to the player's own apps is never available. */
const infoOf = (player: Player) => {
  const { status, count } = today(player);
  return { shareGiftStatus: status, addMyXcxStatus: NOT_ACTIVE, dayShareNum: count };
};

export default handlers({
  CmdShareGiftInfoReqMsg: infoOf,

  /** Trusts the client that the player has shared the game: the server can't check it. */
  CmdShareGiftNoticeReqMsg(player, { type }) {
    checkType(type);
    const state = today(player);
    state.count++;
    // Later shares raise only the count. A status that is already claimed stays so, and the reward
    // can't be earned again that day.
    if (state.status === NOT_ACHIEVE) state.status = CAN_ACHIEVE;
    return infoOf(player);
  },

  CmdShareGiftRewardReqMsg(player, { type }) {
    checkType(type);
    const state = today(player);
    // Covers both cases: nothing shared yet, and the reward already taken.
    if (state.status !== CAN_ACHIEVE) refuse('请先分享给好友');
    state.status = ACHIEVE_REWARD;
    return { reward: player.gain(settingOf('constantConfigRef', 'shareReward')) };
  },
});

export const claimables: Claimables = {
  sharing: {
    ...dailyRewards,
    // Offers the reward under the same condition as the request, otherwise an empty list.
    rewards: player =>
      today(player).status === CAN_ACHIEVE ? settingOf('constantConfigRef', 'shareReward') : [],
  },
};

export function afterRequest(player: Player): void {
  // The badge shows 1 while the reward is waiting and 0 before and after.
  setBadge(player, CmdRedPointType.shareGift, Number(today(player).status === CAN_ACHIEVE), 1);
}

function checkType(type: CmdShareGiftRewardType): void {
  if (type !== CmdShareGiftRewardType.COMMON_SHARE) refuse('活动未开启');
}
