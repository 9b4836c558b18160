/*
 * Handles the steward's daily gift and one-time welcome mail. Both use the player's `steward`
 * state: taking the gift stores its time, from which `isTaken` derives whether today's is still
 * available, for the request as well as the badge.
 */
import { CmdPlayerDailyRewardInfoType, CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { settingsOf } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { setBadge } from '#sandbox/red-dot/badges';

const type = CmdPlayerDailyRewardInfoType.extraVipReward;

/** Time of the last daily gift in seconds, and whether the welcome mail was sent. */
const gifts = playerState('steward', () => ({ time: 0, isWelcome: false }));
const setting = settingsOf('extraVipServiceConfigRef');

export default handlers({
  CmdPlayerDailyRewardInfoReqMsg: player => ({ infos: [{ type, time: gifts(player).time }] }),

  CmdPlayerDailyRewardTakeReqMsg(player, request) {
    if (request.type !== type) refuse('奖励不存在');
    if (isTaken(player)) refuse('今日已领取');
    // Stored in seconds, which is why `isTaken` multiplies by 1000 before comparing with
    // `world.now`.
    const time = player.world.seconds;
    gifts(player).time = time;
    return { info: { type, time }, reward: player.gain(setting('dailyReward')) };
  },
});

export function afterRequest(player: Player): void {
  if (!gifts(player).isWelcome && player.role.cumulativeCharge >= setting('svipRechargeLimit')) {
    // This runs after requests, so the flag is what keeps the mail from being sent again once the
    // charge limit is reached.
    gifts(player).isWelcome = true;
    const content = '主公亲启：<br/>自今日起，由我听候主公差遣。薄礼已备下，请笑纳。<br/>您的管家';
    sendMail(player, { title: '专属管家的见面礼', content, goods: setting('showReward') });
  }
  setBadge(player, CmdRedPointType.playerDailyRewardInfo, Number(!isTaken(player)));
}

/**
 * The initial time 0 is a day in 1970, so a new player's gift counts as not taken.
 */
const isTaken = (player: Player): boolean => TimeUtil.isSameDay(gifts(player).time * 1000, player.world.now);
