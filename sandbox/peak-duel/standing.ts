import { CmdPeakDuelRaceType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendLetter } from '#sandbox/mail/letters';
import { isBot } from '#sandbox/people/presence';

export const duelSetting = settingsOf('peakDuelConfigRef');

/** What a player has done in some time, by races where it says so. */
export interface Stats {
  fights: Record<number, number>;
  victories: Record<number, number>;
  /** How often he has won without a defeat, now and at best. */
  streak: number;
  bestStreak: number;
  damage: number;
  /** How high he has climbed, see {@link scoreIn}. */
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
  /** The season to which all but the total belongs. */
  season: 0,
  grade: firstGrade,
  points: 0,
  /** Whether he fights for the next grade, and how those fights have ended: 1 for a victory. */
  isRising: false,
  bouts: [] as number[],
  ofSeason: newStats(),
  total: newStats(),
}));

export type Standing = ReturnType<typeof standings>;

/** Where a player stands in a season. In a new one he begins some grades lower. */
export function standingIn(player: Player, season: number): Standing {
  const state = standings(player);
  if (state.season !== season) {
    const grade = Math.max(state.grade - duelSetting('seasonDrop'), firstGrade);
    Object.assign(state, { season, grade, points: 0, isRising: false, bouts: [], ofSeason: newStats() });
  }
  return state;
}

const rowOf = (grade: number) => getRow('peakDuelLevelRef', grade);

/** Counts a duel of the normal race: points first, then the fights for the next grade. */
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

/** How high somebody has climbed, as one number: 100 for each grade. */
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

/** Rewards all who have fought in a season for the grade that they have now. */
export function settleGrades(world: World, season: number): void {
  for (const player of world.allPlayers()) {
    if (isBot(player)) continue;
    const standing = standings(player);
    if (standing.season !== season || !standing.ofSeason.fights[CmdPeakDuelRaceType.NORMAL]) continue;
    const { smallLevelName, settleReward } = rowOf(standing.grade);
    sendLetter(player, {
      title: '巅峰对决段位结算',
      content: `半赛季已收兵，主公段位为${smallLevelName}，特奉上段位奖励。`,
      goods: settleReward,
    });
  }
}
