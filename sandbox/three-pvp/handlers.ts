/*
 * Runs the fights of teams of three and connects the feature to contests, displays, tasks and
 * badges. Refreshing the opponents stores their ids in the team's `rivals`, and a challenge is
 * accepted only against one of those. The challenge spends an attempt, lets `attack` update scores
 * and store the fight, then rewards all members and announces the new ranks. Records are read back
 * from the stored fights. `afterRequest` brings recruiting plans and bot fights up to date before
 * it sets the badge.
 */
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, CmdThreeVThreeStage } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { findReport } from '#sandbox/battle/battle-archive';
import type { Contests } from '#sandbox/contests/contest';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { withDefaults } from '#sandbox/core/wire';
import type { Displays } from '#sandbox/events/activities';
import { playersIn } from '#sandbox/parties/parties';
import { mainTeam } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince, countAction } from '#sandbox/task/actions';
import { sendExpiredRewards } from '#sandbox/task/expired-rewards';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { fightAsBots } from './bots';
import { attack, fightsOf, similarTeams, type TrioFight } from './fights';
import { leaderInfo, trioInfo } from './messages';
import { recruiting } from './recruiting';
import { seasonAt, trioSeason } from './season';
import {
  attemptsOf,
  challengeAction,
  nextAttempt,
  placeOf,
  standings,
  type Trio,
  trioOf,
  trioSetting,
  trios,
} from './trios';

const { BATTLE } = CmdThreeVThreeStage;
/**
 * Fewer than `reach`, so repeated refreshes can offer different teams out of the nine closest in
 * power.
 */
const rivalsShown = 5;
/** Number of teams of similar power from which opponents are picked at random. */
const reach = 9;

export const contests: Contests = { threeVThree: trioSeason };

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.threeVThree);
const isBattle = ({ world }: Player): boolean => trioSeason.at(world).stage.status === BATTLE;

export const displays: Displays = {
  threeVThree(player) {
    if (!isOpen(player) || !isBattle(player)) return undefined;
    // Stage times are in milliseconds, while the client gets seconds.
    return { endTime: trioSeason.at(player.world).stage.ends / 1000 };
  },
};

/** Attacks of a team count for all its members. */
export const taskProgress: TaskProgress = {
  // The condition is ignored: every attack counts, won or lost.
  [challengeAction]: (player, _condition, since) => actionsSince(player, challengeAction, since),
};

export const taskLists: TaskLists = {
  [TaskShowType.ThreeVThree]: {
    // Tasks follow the season from Tuesday to Tuesday, not the calendar week.
    cycle: ({ world }) => seasonAt(world.now),
    expiryMail: { event: '3V3挑战赛' },
    isOpen,
  },
};

export function afterRequest(player: Player): void {
  if (!isOpen(player)) return;
  const { world } = player;
  recruiting.carryOutPlans(world);
  if (isBattle(player)) fightAsBots(world, trioSeason.at(world).season, world.now);
  // Looked up after the plans have been carried out, so the badge reflects the team as they left
  // it.
  const trio = trios.findOf(player);
  const canFight = isBattle(player) && trio?.isSignedUp;
  // `attemptsOf` also credits restored attempts. Players who can't fight get 0.
  setBadge(player, CmdRedPointType.threeVThree, canFight ? attemptsOf(trio, world) : 0);
}

export default handlers({
  CmdThreeVThreeHomePageReqMsg(player) {
    if (!isOpen(player)) refuse('功能未开启');
    const { world } = player;
    const { stage } = trioSeason.at(world);
    recruiting.planInvitation(player, stage.season);
    const trio = trios.findOf(player);
    // `attemptsOf` has to be evaluated before `nextAttempt`, because it moves `since` forward.
    // With `since` 1000, an interval of 600 and the time 2300, two attempts are restored and
    // `since` becomes 2200, so the next is due at 2800. Read first, it would give 1600, which is
    // already past.
    return {
      stage: stage.status,
      stageEndTime: stage.ends / 1000,
      myTeam: trio && trioInfo(player, trio),
      ...leaderInfo(player),
      challengeNum: trio && attemptsOf(trio, world),
      challengeRecoverTime: trio && nextAttempt(trio),
    };
  },

  CmdThreeVThreeRefreshEnemyCSReqMsg(player) {
    const { world } = player;
    const trio = trioInBattle(player);
    const near = world.random.pickInOrder(similarTeams(world, trio, reach), rivalsShown);
    // Replaces the previous offer, so teams from an earlier refresh can't be challenged unless
    // they were picked again.
    trio.rivals = near.map(({ id }) => id);
    const enemies = near.sort((one, other) => other.score - one.score).map(rival => trioInfo(player, rival));
    return { myRank: placeOf(world, trio), myScore: trio.score, enemies };
  },

  CmdThreeVThreeChallengeInfoCSReqMsg(player, { targetTeamId }) {
    const trio = trioInBattle(player);
    return { teams: [trio, offeredRival(player, trio, targetTeamId)].map(each => trioInfo(player, each)) };
  },

  CmdThreeVThreeChallengeCSReqMsg(player, { targetTeamId }) {
    const { world } = player;
    const trio = trioInBattle(player);
    const rival = offeredRival(player, trio, targetTeamId);
    // This call credits restored attempts first, so the decrement below works on a current count.
    if (attemptsOf(trio, world) <= 0) refuse('挑战次数不足');
    // Only the acting player needs a line-up. Teammates without one are left out of the fight.
    if (!mainTeam(player, FormationType.threeVthree).length) refuse('出战阵容不能为空');
    trio.attempts--;
    const { fight, reports, hasWon } = attack(world, trio, rival);
    const reward = trioSetting(hasWon ? 'winReward' : 'loseReward');
    // All members are rewarded and counted, including those offline or without a line-up. `signUp`
    // later reads these counts, so a player can't bring fresh attempts to another team on the same
    // day.
    for (const member of playersIn(world, trio)) {
      member.gain(reward);
      countAction(member, challengeAction);
      // A member who is offline may come back after the rewards have expired.
      if (!isBot(member)) sendExpiredRewards(member);
    }
    // The goods were already granted above. They are attached to one report only, since the reward
    // is for the whole fight and not for each duel.
    reports[0].cmdBattleReward = withDefaults('CmdBattleReward', {
      playerId: player.id,
      reward: { tlCmdGoods: reward },
    });
    // Must follow `attack`, which changes the scores that the ranks are derived from.
    notifyRanks(player, [trio, rival]);
    return { recordId: fight.id, detail: fight.details, report: reports };
  },

  // The index plus one equals `placeOf`, which uses the position in the same standings.
  CmdThreeVThreeRankCSReqMsg: (player, { topRank }) => ({
    rankInfos: standings(player.world)
      .slice(0, topRank)
      .map((trio, at) => ({ rank: at + 1, teamInfo: trioInfo(player, trio) })),
  }),

  CmdThreeVThreeRecordInfoCSReqMsg(player) {
    const trio = trios.findOf(player);
    return { record: trio && fightsOf(player.world, trio).map(fight => recordFor(trio, fight)) };
  },

  CmdThreeVThreeQueryRecordCSReqMsg(player, { recordId }) {
    // Searches the team's own fights only. Fights of others are refused just like those that have
    // dropped out of the stored list.
    const fight = fightsOf(player.world, trioOf(player)).find(({ id }) => id === recordId);
    if (!fight) refuse('战报已过期');
    return { report: fight.battleIds.map(id => findReport(player.world, id)), detail: fight.details };
  },
});

function trioInBattle(player: Player): Trio {
  const trio = trioOf(player);
  if (!isBattle(player)) refuse('当前阶段不可操作');
  if (!trio.isSignedUp) refuse('队伍尚未报名');
  return trio;
}

/** The attacked team. Refuses teams that weren't offered as opponents. */
function offeredRival({ world }: Player, { rivals }: Trio, id: Int64): Trio {
  // An offered team may have been dissolved since, in which case the lookup finds nothing and the
  // player must refresh.
  const rival = rivals.includes(id) ? trios.find(world, id) : undefined;
  return rival ?? refuse('对手发生变化，请重新刷新');
}

/** A fight with the player's own team first. */
function recordFor(trio: Trio, { id, time, details }: TrioFight) {
  // Details are stored with the attacker first. `toReversed` makes a copy, so the stored fight
  // keeps that order, and `detail[0].win` below is the result of the player's own team.
  const detail = details[0].teamId === trio.id ? details : details.toReversed();
  return { detail, win: detail[0].win, challengeTime: time, recordId: id, time };
}

/** Notifies the other members of both teams of their new ranks. */
function notifyRanks(player: Player, trios: readonly Trio[]): void {
  const { world } = player;
  for (const trio of trios) {
    for (const member of playersIn(world, trio)) {
      // The player who attacked gets the result in the answer to the request.
      if (member === player || !member.connection) continue;
      // Built for each member, since the viewer decides whether hidden heroes are shown.
      member.push('CmdThreeVThreeRankChangeBC', { ...leaderInfo(member), myRank: placeOf(world, trio) });
    }
  }
}
