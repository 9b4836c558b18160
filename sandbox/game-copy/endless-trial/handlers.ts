/*
 * Connects the trial's state to battles, client requests, the ranking, badges and mail. A request
 * for the buff list opens a run, selecting a buff starts a wave, and the battle entry below
 * reports its end to `endWave`, which may start the next wave. The HP ratios of the day are shared
 * by the battles, the healing buffs and the list of heroes. After requests, the badges are renewed
 * and the day's reward for the rank is sent once.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FriendSupportType } from '#app/enum/friend-support';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { isWon } from '#sandbox/battle/challenge';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { hiredHeroes, lendsLeft } from '#sandbox/hero/friend-support';
import { sendMail } from '#sandbox/mail/mails';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';
import { type Rankings, ranked, rankOf } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import {
  checkWave,
  chooseBuff,
  endWave,
  gainsOf,
  giveUp,
  nextStage,
  offerBuffs,
  stageOfWave,
  trialOf,
  trialTeam,
  unclaimedRewards,
} from './endless-trial';

const { ENDLESS_TRIL } = FriendSupportType;
/** Sub-type of the badge for heroes that the player can lend to friends. */
const ofHelp = 1;
/** Waves that bots pass for each level above the required one. */
const wavesPerLevel = 2;

/**
 * The last day on which the rank was looked up, whether or not a mail followed.
 */
const rewardMail = playerState('endless trial letters', () => ({ day: 0 }));

export const battles: BattleKinds = {
  [enumBattleType.endlessTrail]: {
    team: trialTeam,
    check: checkWave,
    gains: gainsOf,
    // Hands out the day's own object, the same one that `chooseBuff` heals and the list of heroes
    // reads. A copy would cut battles off from both.
    hpRatios: player => trialOf(player).today.lives,
    reward: (_player, { reward = [] }) => reward,
    // A defeat is passed on too, because it has to end the run.
    ended: (player, report) => endWave(player, report.stageRefId, isWon(player, report)),
  },
};

export const rankings: Rankings = { EndlessTrial: wavesPassed };

/**
 * Score for the ranking. Bots get theirs from their level: if the trial needed level 30, a bot of
 * level 42 would count as 2 * 12 = 24 waves, and one of level 25 as 0 instead of a negative
 * number.
 */
function wavesPassed(player: Player): number {
  if (!isBot(player)) return trialOf(player).best;
  const [need] = getRow('functionOpenRef', eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN).openNeed;
  return Math.max(wavesPerLevel * (player.role.level - need.value), 0);
}

export function afterRequest(player: Player): void {
  // Before the trial opens, players get neither badges nor mail, and their day isn't marked as
  // handled.
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN)) return;
  setBadge(player, CmdRedPointType.commontrail_endless, unclaimedRewards(player).length);
  setBadge(player, CmdRedPointType.commontrail_endless, lendsLeft(player, ENDLESS_TRIL), ofHelp);
  rewardRank(player);
}

/** Mails the daily reward for the player's rank. */
function rewardRank(player: Player): void {
  const sent = rewardMail(player);
  const today = player.world.today;
  if (sent.day === today) return;
  // Marked before the rank is known, so players without a matching band aren't ranked again on
  // each request. A player who first passes a wave today therefore gets the first mail tomorrow at
  // the earliest.
  sent.day = today;
  const place = rankByWaves(player);
  // Both ends of a band are included, so bands 1 to 1 and 2 to 5 would leave no gap.
  const band = rows('endlessTrialRankRewardRef').rows.find(
    ({ rangeMin, rangeMax }) => rangeMin <= place && place <= rangeMax,
  );
  if (!band) return;
  const content = `主公在神将试炼中名列第${place}名，特此嘉奖。`;
  sendMail(player, { title: '神将试炼排名奖励', content, goods: band.reward });
}

/** Returns 0 for players who haven't passed any wave. */
const rankByWaves = (player: Player): number => rankOf(player, wavesPassed);

export default handlers({
  // `start` is a number of skipped waves and also the index of the day's first one: 4 skipped
  // waves lead to index 4, the fifth wave. The current buff and stage stay undefined without a
  // run.
  CmdEndlessTrialInfoReqMsg(player) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN)) refuse('功能未开启');
    const { best, today } = trialOf(player);
    const best3 = ranked(player, wavesPassed).slice(0, 3);
    return {
      startStageRefId: stageOfWave(today.start).stageRefId,
      todayPassCount: today.passed,
      passRewards: unclaimedRewards(player),
      hisotyrPassCount: best,
      top3CmdRankDataInfo: best3.map(({ player: other, score }) => ({
        info: playerCard(other).info,
        playerScore: score,
      })),
      myIndex: rankByWaves(player),
      curBuff: today.run?.buff,
      curBattleStageRefId: today.run && nextStage(player).stageRefId,
    };
  },

  /** Returns wounded heroes and those that friends have lent. */
  CmdEndlessTrialMonsterListReqMsg(player) {
    const { lives } = trialOf(player).today;
    const asHeIs = (hero: CmdMonsterVO) => {
      // A hero without an entry is unhurt and counts as 1. The `??` keeps a stored 0, which means
      // dead.
      const nowHpRatio = lives[hero.monsterUniqueId] ?? 1;
      return { ...hero, nowHpRatio, dead: !nowHpRatio };
    };
    // Own heroes are listed if they have an entry, even at full HP. Hired heroes are listed in any
    // case, because the player needs them to form a team.
    const own = player.records.CmdMonsterVO.all();
    const hired = hiredHeroes(player, ENDLESS_TRIL).map(asHeIs);
    return {
      friend: hired,
      self: own.filter(({ monsterUniqueId }) => monsterUniqueId in lives).map(asHeIs),
      friendSupport: hired,
    };
  },

  CmdEndlessTrialBuffListReqMsg(player) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.SHENJIANGSHILIAN)) refuse('功能未开启');
    // `offerBuffs` refuses while a battle waits, and otherwise returns the open offer or starts a
    // run with a new one.
    return { refId: offerBuffs(player), stageRefId: nextStage(player).stageRefId };
  },

  CmdEndlessTrialSelectBuffReqMsg(player, { refId }) {
    // Also starts the wave, so the client doesn't have to request the battle.
    chooseBuff(player, refId);
    return { refId };
  },

  CmdEndlessTrialGiveUpReqMsg(player) {
    giveUp(player);
    // Empty, because every wave has already given its reward.
    return { reward: { tlCmdGoods: [] } };
  },

  CmdEndlessTrialPassRewardReqMsg(player, { refId }) {
    // This one test covers waves not yet passed, waves without a first reward and rewards already
    // taken.
    if (!unclaimedRewards(player).includes(refId)) refuse('暂无可领取的奖励');
    trialOf(player).taken.push(refId);
    return { refId, reward: player.gain(getRow('stageRef_28', refId, 'stageRefId').firstReward ?? []) };
  },
});
