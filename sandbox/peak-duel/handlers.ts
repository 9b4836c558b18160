/*
 * Answers the client's requests about the peak duel and keeps its badge up to date. Requests pass
 * the checks for an open function, a running season and, where needed, an open peak race before
 * they change anything. Attempts, purchases and likes are counted per day, while the opponents
 * offered in the peak race are stored per player, so that a later challenge can be checked against
 * them. Fights and rankings come from the neighbouring modules; the helpers at the end turn their
 * ids and records into messages.
 */
import { TaskType } from '#app/enum/campaign';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdPeakDuelRaceSeasonStage, CmdPeakDuelRaceType, CmdRedPointType } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { isWon } from '#sandbox/battle/challenge';
import type { Contests } from '#sandbox/contests/contest';
import { findTargets } from '#sandbox/contests/places';
import { hour } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { like } from '#sandbox/people/likes';
import { mainTeam } from '#sandbox/people/player-card';
import { setBadge } from '#sandbox/red-dot/badges';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { achievedTasks } from '#sandbox/task/tasks';
import { duellist, findMatch, gradeAt, gradeOf, rankOf, scoreOf, standingOf } from './duellists';
import { duel, duelAtPeak, duelsOf, simulateDuels } from './fights';
import { type Duel, legendsOf, peakDuel, peakRanking, seasonOf } from './season';
import { duelSetting, type Stats } from './standing';

const { NORMAL, PEAK } = CmdPeakDuelRaceType;

export const contests: Contests = { peakDuel };

/**
 * Counters by race. They hold what was used, and `attemptsLeft` derives the rest from them.
 */
const today = dailyState('peak duel day', () => ({
  fought: { [NORMAL]: 0, [PEAK]: 0 },
  bought: { [NORMAL]: 0, [PEAK]: 0 },
  liked: [] as Int64[],
}));
/** Opponents that the player can challenge in the peak race. */
const offered = playerState('peak duel targets', () => ({ targets: [] as Int64[] }));

const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.PeakDuel);

/**
 * Free attempts plus bought ones minus fought ones: with 5 free, 2 bought and 6 fought, 1 is left.
 */
const attemptsLeft = (player: Player, race: CmdPeakDuelRaceType): number =>
  duelSetting(race === PEAK ? 'peakChallengeFreeNum' : 'normalChallengeFreeNum') +
  today(player).bought[race] -
  today(player).fought[race];

/**
 * Catches up on the bots' duels, then sets the badge to the number of things the player can still
 * do: finished tasks, likes and attempts. Attempts in the peak race count only while it is open.
 * Between seasons the badge is 0, even if likes are left.
 */
export function afterRequest(player: Player): void {
  if (!isOpen(player)) return;
  simulateDuels(player.world);
  const { isRunning, isPeakOpen } = seasonOf(player.world);
  const likes = legendsOf(player.world).filter(id => canLike(player, id)).length;
  const waiting = achievedTasks(player, TaskType.PeakDuel).length + likes;
  const attempts = attemptsLeft(player, NORMAL) + (isPeakOpen ? attemptsLeft(player, PEAK) : 0);
  setBadge(player, CmdRedPointType.peakDuel, isRunning ? waiting + attempts : 0);
}

export const taskLists: TaskLists = {
  [TaskType.PeakDuel]: { cycle: ({ world }) => seasonOf(world), expiryMail: { event: '巅峰对决' } },
};

export const taskProgress: TaskProgress = {
  peakDuelGrade: player => (isOpen(player) ? gradeOf(player) : undefined),
};

const canLike = (player: Player, id: Int64): boolean => id !== player.id && !today(player).liked.includes(id);

export default handlers({
  CmdPeakDuelNormalInfoReqMsg(player) {
    checkRunning(player);
    // Season times are in milliseconds, and the answer divides them by 1000. The settlement time
    // is the middle of the season in its first half, and the end after that.
    const { number, start, middle, end, isFirstHalf } = seasonOf(player.world);
    const { grade, points, isRising, bouts } = standingOf(player);
    return {
      season: number,
      level: grade,
      levelExp: points,
      levelBufferExp: 0,
      ...attemptsOf(player, NORMAL),
      startTime: start / 1000,
      endTime: end / 1000,
      settleTime: (isFirstHalf ? middle : end) / 1000,
      currentStage: isFirstHalf
        ? CmdPeakDuelRaceSeasonStage.FIRST_STAGE
        : CmdPeakDuelRaceSeasonStage.SECOND_STAGE,
      normalRank: rankOf(player, NORMAL),
      levelUp: isRising,
      levelUpRecord: bouts,
    };
  },

  CmdPeakDuelPeakInfoReqMsg(player) {
    checkRunning(player);
    const { number, peakStart, peakEnd, isPeakOpen } = seasonOf(player.world);
    // Opponents are drawn here only if none are stored, so looking at the page again doesn't
    // change them.
    if (isPeakOpen && !offered(player).targets.length) offerTargets(player);
    return {
      season: number,
      rank: rankOf(player, PEAK),
      target: isPeakOpen ? targetsOf(player) : [],
      ...attemptsOf(player, PEAK),
      peakStartTime: peakStart / 1000,
      peakEndTime: peakEnd / 1000,
    };
  },

  CmdPeakDuelBuyTimesReqMsg(player, { type, count }) {
    checkRunning(player);
    // Any type other than `PEAK` counts as the normal race.
    const race = type === PEAK ? PEAK : NORMAL;
    const { bought } = today(player);
    if (race === PEAK) checkPeak(player);
    const max = duelSetting(race === PEAK ? 'peakChallengeBuyNum' : 'normalChallengeBuyNum');
    // Attempts are sold one at a time, because each has its own price.
    if (count !== 1 || bought[race] >= max) refuse('今日购买次数已用完');
    // The number bought so far is the index of the price: the first purchase costs `buyPrices[0]`,
    // the second `buyPrices[1]`. So the counter may rise only after the payment.
    player.pay(duelSetting('buyPrices')[bought[race]]);
    bought[race]++;
    return attemptsOf(player, race);
  },

  // Replaces the stored opponents. Those shown before can't be challenged any more unless they are
  // drawn again.
  CmdPeakDuelRefreshTargetCSReqMsg(player) {
    checkPeak(player);
    offerTargets(player);
    return { target: targetsOf(player) };
  },

  CmdPeakDuelChallengeCSReqMsg(player, { raceType, targetPlayerId }) {
    checkRunning(player);
    const race = raceType === PEAK ? PEAK : NORMAL;
    if (race === PEAK) checkPeak(player);
    if (attemptsLeft(player, race) <= 0) refuse('挑战次数不足');
    // The limit is inclusive: with exactly 30 minutes left, the duel is already refused.
    if (TimeUtil.getNextDay12(player.world.now) - player.world.now <= lastHalfHour) {
      refuse('当前时间不可挑战');
    }
    // In the normal race the server finds the opponent and ignores the requested id. In the peak
    // race the id must be among the stored offers.
    const isOffered = race === NORMAL || offered(player).targets.includes(targetPlayerId);
    const opponent = race === NORMAL ? findMatch(player) : player.world.findPlayer(targetPlayerId);
    if (!opponent || !isOffered) refuse('暂无对手');
    const report = race === NORMAL ? duel(player, opponent) : duelAtPeak(player, opponent);
    // Counted after the duel, so a refused challenge costs no attempt.
    today(player).fought[race]++;
    const prefix = race === NORMAL ? 'normal' : 'peak';
    // The setting's name is put together from race and result, such as `normalWinReward` or
    // `peakLoseReward`. A renamed setting must keep this pattern.
    player.gain(duelSetting(`${prefix}${isWon(player, report) ? 'Win' : 'Lose'}Reward`));
    // A victory may have changed the player's rank, so new opponents are drawn from the current
    // ranking.
    if (race === PEAK) offerTargets(player);
    return { report, left: duellist(player, race), right: duellist(opponent, race) };
  },

  CmdPeakDuelRankCSReqMsg(player) {
    checkRunning(player);
    const best = playersOf(player, peakRanking(player.world).slice(0, rankingLength));
    // The player's own entry is sent separately, as the player may be ranked below the first 100.
    return { self: duellist(player, PEAK), items: best.map(each => duellist(each, PEAK)) };
  },

  CmdPeakDuelBattleRecordReqMsg(player, { raceType, type }) {
    const duels = type === topPlayers ? peakDuel.at(player.world).season.best : duelsOf(player);
    // A race without duels gives an empty list, and `flatMap` drops the duels for which `recordOf`
    // returns [].
    return { records: (duels[raceType] ?? []).flatMap(duel => recordOf(player, duel, raceType)) };
  },

  CmdPeakDuelBattleStatsReqMsg(player) {
    const { ofSeason, total } = standingOf(player);
    const seanson = seasonOf(player.world).number;
    // The statistics of the season are a list with one entry, which also carries the season's
    // number.
    return { totalStats: statsOf(player, total), seasonStats: [{ ...statsOf(player, ofSeason), seanson }] };
  },

  // ---- The best players of the last season

  CmdPeakDuelLegendListReqMsg: player => ({
    players: playersOf(player, legendsOf(player.world)).map((legend, at) => ({
      ...duellist(legend, PEAK),
      rank: at + 1,
      like: today(player).liked.includes(legend.id),
    })),
  }),

  CmdPeakDuelLikeListReqMsg: player => ({ likePlayer: today(player).liked }),

  CmdPeakDuelLikePlayerReqMsg(player, { playerId }) {
    // Checks the function but not the season, so the legends can also be liked while the next
    // season is being prepared.
    if (!isOpen(player)) refuse('功能未开启');
    if (!legendsOf(player.world).includes(playerId)) refuse('该玩家未上榜');
    const { liked } = today(player);
    like(player, playerId, liked);
    return { playerId, reward: player.gain(duelSetting('likeReward')), likePlayer: liked };
  },

  /** Returns a player's profile and team in a race. */
  CmdPeakDuelPlayerInfoReqMsg({ world }, { targetPlayerId, raceType }) {
    const other = world.getPlayer(targetPlayerId);
    const team = raceType === PEAK ? FormationType.peakDuelPeak : FormationType.peakDuelNormal;
    const heroes = mainTeam(other, team);
    return {
      info: duellist(other, raceType),
      monsters: heroes.map(({ monsterUniqueId }) => other.records.CmdMonsterVO.get(monsterUniqueId!)),
    };
  },
});

/** Milliseconds before midnight in which players can't start duels. */
const lastHalfHour = hour / 2;
const rankingLength = 100;
/** Requests the duels of the best players instead of the player's own. */
const topPlayers = 1;

function checkRunning(player: Player): void {
  if (!isOpen(player)) refuse('功能未开启');
  if (!seasonOf(player.world).isRunning) refuse('新赛季准备中');
}

/**
 * Includes `checkRunning`, so a handler needs no other check. The peak race is open for less than
 * the second half: from 10 hours after the middle of the season until 2 hours before its end.
 */
function checkPeak(player: Player): void {
  checkRunning(player);
  if (!seasonOf(player.world).isPeakOpen) refuse('巅峰赛未开始');
}

const attemptsOf = (player: Player, race: CmdPeakDuelRaceType) => ({
  challengeNum: today(player).fought[race],
  buyNum: today(player).bought[race],
});

/**
 * Stores ids only. Ranks and profiles are looked up when the answer is built, so they are current.
 */
function offerTargets(player: Player): void {
  offered(player).targets = findTargets(player, peakRanking(player.world), { count: 3, reach: 8 });
}

/**
 * Keeps the order of the ids and leaves out those without a player, so the result can be shorter
 * than the input.
 */
const playersOf = ({ world }: Player, ids: readonly Int64[]): Player[] =>
  ids.flatMap(id => world.findPlayer(id) ?? []);

const targetsOf = (player: Player) =>
  playersOf(player, offered(player).targets).map(target => duellist(target, PEAK));

function recordOf(player: Player, duel: Duel, race: CmdPeakDuelRaceType) {
  const { winner, battleId, time } = duel;
  // The attacker is on the left, whoever asks. If one of the two is not found, the other moves to
  // the left and `right` is undefined, so the record is dropped.
  const [left, right] = playersOf(player, [duel.attacker, duel.defender]);
  if (!left || !right) return [];
  const sides = { left: duellist(left, race), right: duellist(right, race) };
  return { ...sides, winnerId: winner, battleId, battleTime: time };
}

function statsOf(player: Player, { fights, victories, bestStreak, damage, highest }: Stats) {
  // A race without fights has the rate 0 / 1 = 0 instead of a division by zero; 3 victories in 4
  // fights give 0.75.
  const rate = (race: CmdPeakDuelRaceType) => (victories[race] ?? 0) / (fights[race] || 1);
  return {
    currentLevel: gradeOf(player),
    currentScore: scoreOf(player),
    highLevel: gradeAt(highest),
    highScore: highest,
    normalWinNum: victories[NORMAL] ?? 0,
    peakWinNum: victories[PEAK] ?? 0,
    normalWinRate: rate(NORMAL),
    peakWinRate: rate(PEAK),
    highDamage: damage,
    winStreakNum: bestStreak,
  };
}
