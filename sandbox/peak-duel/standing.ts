import { CmdPeakDuelRaceType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';

export const duelSetting = settingsOf('peakDuelConfigRef');

/** A player's statistics. Records are by race. */
export interface Stats {
  fights: Record<number, number>;
  victories: Record<number, number>;
  /** Number of victories in a row. */
  streak: number;
  bestStreak: number;
  damage: number;
  /** The highest score, see {@link scoreIn}. */
  highest: number;
}

const newStats = (): Stats => ({
  fights: {},
  victories: {},
  streak: 0,
  bestStreak: 0,
  damage: 0,
  highest: 0,
});

export const firstGrade = 1;

const standings = playerState('peak duel', () => ({
  /** Season of all fields except `total`. */
  season: 0,
  grade: firstGrade,
  points: 0,
  /** Whether the player is fighting for the next grade, and the results of these duels: 1 for a victory. */
  isRising: false,
  bouts: [] as number[],
  ofSeason: newStats(),
  total: newStats(),
}));

export type Standing = ReturnType<typeof standings>;

/** A player's standing in a season. A new season begins some grades lower. */
export function standingIn(player: Player, season: number): Standing {
  const state = standings(player);
  if (state.season !== season) {
    const grade = Math.max(state.grade - duelSetting('seasonDrop'), firstGrade);
    Object.assign(state, { season, grade, points: 0, isRising: false, bouts: [], ofSeason: newStats() });
  }
  return state;
}

const rowOf = (grade: number) => getRow('peakDuelLevelRef', grade);

/** Applies the result of a duel in the normal race: it changes the points, or decides about the next grade. */
export function score(standing: Standing, hasWon: boolean): void {
  const { expUpperLimit, levelUpType } = rowOf(standing.grade);
  if (!standing.isRising) {
    const change = duelSetting(hasWon ? 'winPoints' : 'losePoints');
    standing.points = Math.min(Math.max(standing.points + change, 0), expUpperLimit);
    const isLast = standing.grade === rows('peakDuelLevelRef').rows.length;
    standing.isRising = standing.points === expUpperLimit && !isLast;
    return;
  }
  standing.bouts.push(hasWon ? 1 : 0);
  const needed = levelUpType === 1 ? 1 : 2;
  if (standing.bouts.filter(bout => bout === (hasWon ? 1 : 0)).length < needed) return;
  if (hasWon) Object.assign(standing, { grade: standing.grade + 1, points: 0 });
  else standing.points = Math.floor(expUpperLimit * 0.7);
  Object.assign(standing, { isRising: false, bouts: [] });
}

/** Grade and points as one number: 100 per grade. */
export function scoreIn({ grade, points }: Standing): number {
  return Math.floor((grade - firstGrade + points / rowOf(grade).expUpperLimit) * 100);
}

export function count(standing: Standing, race: CmdPeakDuelRaceType, hasWon: boolean, damage: number): void {
  for (const stats of [standing.ofSeason, standing.total]) {
    stats.fights[race] = (stats.fights[race] ?? 0) + 1;
    stats.victories[race] = (stats.victories[race] ?? 0) + (hasWon ? 1 : 0);
    stats.streak = hasWon ? stats.streak + 1 : 0;
    stats.bestStreak = Math.max(stats.bestStreak, stats.streak);
    stats.damage = Math.max(stats.damage, damage);
    stats.highest = Math.max(stats.highest, scoreIn(standing));
  }
}

/** Sends all participants of a season the reward for their current grade. */
export function settleGrades(world: World, season: number): void {
  for (const player of world.allPlayers()) {
    if (isBot(player)) continue;
    const standing = standings(player);
    if (standing.season !== season || !standing.ofSeason.fights[CmdPeakDuelRaceType.NORMAL]) continue;
    const { smallLevelName, settleReward } = rowOf(standing.grade);
    sendMail(player, {
      title: '巅峰对决段位结算',
      content: `半赛季已收兵，主公段位为${smallLevelName}，特奉上段位奖励。`,
      goods: settleReward,
    });
  }
}
