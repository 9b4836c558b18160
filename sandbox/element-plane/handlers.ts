/*
 * Runs battles and sweeps in the ruins and mails the daily ranking reward. A battle has to pass
 * `check`; once it is over, `ended` marks the stage as cleared and uses an attempt if the player
 * won. A sweep repeats the reward of a cleared stage without a fight and draws on the same
 * attempts. Progress is kept in `./sites` and the counters in `./attempts`, so answers read both
 * after the change.
 */
import { FormationType } from '#app/enum/formation';
import { tierOf } from '#app/utils/tier-of';
import type { BattleKind, BattleKinds } from '#sandbox/battle/battle-kinds';
import { isWon } from '#sandbox/battle/challenge';
import { getStage } from '#sandbox/battle/stage-battles';
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { type Rankings, rankOf } from '#sandbox/people/rankings';
import { countAction } from '#sandbox/task/actions';
import { attemptsLeft, buyAttempt, ruinsCounts, useAttempts } from './attempts';
import { areRuinsOpen, checkSite, clear, clearedStages, isCleared, sites, stagesIn } from './sites';

const ruins: BattleKind = {
  team: FormationType.main,

  check(player, { stageRefId, fightType, preStage, playerLevel = 0, pow = 0 }) {
    checkSite(player, fightType);
    if (isCleared(player, stageRefId)) refuse('该关卡已通关');
    if (preStage && !isCleared(player, preStage)) refuse('通关前面的关卡后开启');
    if (player.role.level < playerLevel) refuse(`${playerLevel}级开启`);
    if (player.role.power < pow) refuse(`战力${pow}开启`);
    // Passes the site because the new battle replaces the one there. With 1 attempt left, a battle
    // running on this site still lets the check pass, while one on another site brings the result
    // to 0.
    if (attemptsLeft(player, fightType) < 1) refuse('挑战次数不足');
  },

  reward: (_player, { firstReward = [] }) => firstReward,

  ended(player, report) {
    const { stageRefId } = report;
    const victory = isWon(player, report);
    if (victory) {
      clear(player, stageRefId);
      // A defeat costs nothing, so the attempt can't be taken when the battle starts.
      useAttempts(player);
    }
    // Has to follow `clear` and `useAttempts`, or the client would get the old status and count.
    const [info, challengeInfo] = [stageInfo(player, stageRefId), ruinsCounts(player)];
    player.push('CmdElementPlaneOverChallengeBC', { stageRefId, info, victory, challengeInfo });
  },
};

/**
 * One battle kind serves all sites, since `check` reads the site from the stage's `fightType`.
 */
export const battles: BattleKinds = Object.fromEntries(sites.map(site => [site, ruins]));

export const rankings: Rankings = { ElementPlane: clearedStages };

const rewardMail = dailyState('ruins letters', () => ({ isSent: false }));

/** Sends the daily reward for the player's rank by mail. */
export function afterRequest(player: Player): void {
  const mail = rewardMail(player);
  if (mail.isSent || !areRuinsOpen(player)) return;
  // Set before the rank is known, so that a player without a place or tier isn't ranked again on
  // each request. While the ruins are closed, the flag stays unset and the mail can still follow
  // later.
  mail.isSent = true;
  const place = rankOf(player, clearedStages);
  const tier = place ? tierOf(rows('elementPlaneRankRef').rows, place) : undefined;
  if (!tier) return;
  const content = `主公在神魔遗址中名列第${place}名，特此嘉奖。`;
  sendMail(player, { title: '神魔遗址排名奖励', content, goods: tier.reward });
}

const stageInfo = (player: Player, stageRefId: number) => ({
  stageRefId,
  status: isCleared(player, stageRefId),
});

/** Returns the last stage of a site that the player has cleared. */
const hardestIn = (player: Player, site: number): number | undefined =>
  stagesIn(site).findLast(({ stageRefId }) => isCleared(player, stageRefId))?.stageRefId;

function sweep(player: Player, stageRefId: number, times: number) {
  const { fightType, reward = [] } = getStage(stageRefId);
  checkSite(player, fightType);
  if (!isCleared(player, stageRefId)) refuse('通关后方可扫荡');
  // Without a site, all running battles in the ruins are subtracted, so a sweep can't use up the
  // attempts that they may need.
  if (times < 1 || times > attemptsLeft(player)) refuse('挑战次数不足');
  useAttempts(player, times);
  const found = reward.map(({ refId, number }) => ({ refId, number: number * times }));
  return { reward: player.gain(found), info: ruinsCounts(player) };
}

export default handlers({
  CmdElementPlaneChallengeInfoReqMsg: player => ({ info: ruinsCounts(player) }),

  CmdElementPlaneChargeCountReqMsg(player) {
    if (!areRuinsOpen(player)) refuse('功能未开启');
    buyAttempt(player);
    return { info: ruinsCounts(player) };
  },

  CmdElementPlaneStageInfosReqMsg: (player, { refId }) => ({
    refId,
    stageInfo: stagesIn(refId).map(({ stageRefId }) => stageInfo(player, stageRefId)),
    challengeAll: hardestIn(player, refId) !== undefined,
  }),

  CmdElementPlaneSweepReqMsg: (player, { stageRefId }) => sweep(player, stageRefId, 1),

  CmdElementPlaneChallengeAllReqMsg(player, { refId }) {
    const hardest = hardestIn(player, refId) ?? refuse('通关后方可扫荡');
    // May be 0 or negative, which `sweep` refuses before anything is counted.
    const times = attemptsLeft(player);
    const answer = sweep(player, hardest, times);
    countAction(player, 'CmdElementPlaneSweepReqMsg', times);
    return answer;
  },
});
