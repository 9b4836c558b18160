import type { CmdBattleReportVO, CmdTrialTowerStage } from '#app/generated/messages';
import { type Lives, noteLives } from '../battle/lives';
import { playerState } from '../feature-state';
import type { Player } from '../player';
import { rows } from '../tables';

/** How a battle went for those on the left. */
interface Course {
  isWon: boolean;
  rounds: number;
  fallen: number;
  /** What the whole team has left of its lives, in hundredths of a percent. */
  life: number;
}

/** What earns stars, by the rows of `trialTowerConditionRef`. */
const isMet: Readonly<Record<number, (course: Course, number: number) => boolean>> = {
  1: ({ isWon }) => isWon,
  2: ({ fallen }, number) => fallen <= number,
  3: ({ rounds }, number) => rounds <= number,
  22: ({ life }, number) => life >= number,
};

function courseOf(report: CmdBattleReportVO): Course {
  const { leftBattleInfo, tlCmdBattleCombat, winPlayerId } = report;
  const lives: Lives = {};
  noteLives(report, lives);
  const left = leftBattleInfo.monsterInfo.map(({ monsterUniqueId }) => lives[monsterUniqueId] ?? 1);
  return {
    isWon: winPlayerId === leftBattleInfo.playerInfo.playerId,
    // The first entry is how both sides come.
    rounds: tlCmdBattleCombat.length - 1,
    fallen: left.filter(life => life <= 0).length,
    life: (10_000 * left.reduce((sum, life) => sum + life, 0)) / left.length,
  };
}

/** The conditions that a battle in the trial tower has met: none when it was lost. */
export function starsOf(report: CmdBattleReportVO): number[] {
  const course = courseOf(report);
  if (!course.isWon) return [];
  const [floor] = rows('trialTowerRef').where('stageRefId', report.stageRefId)?.rows ?? [];
  return (floor?.starCondition ?? [])
    .filter(({ type, number }) => isMet[type]?.(course, number))
    .map(({ type }) => type);
}

const earned = playerState('towerStars', () => ({ floors: [] as number[][] }));

/** A star that was earned once stays: others can be earned in other battles. */
export function earnStars(player: Player, floor: number, stars: readonly number[]): void {
  const { floors } = earned(player);
  floors[floor - 1] = [...new Set([...(floors[floor - 1] ?? []), ...stars])];
}

export function starredFloors(player: Player): CmdTrialTowerStage[] {
  return earned(player).floors.map(starSet => ({ star: starSet.length, starSet }));
}

export function totalStars(player: Player): number {
  return earned(player).floors.reduce((sum, stars) => sum + stars.length, 0);
}
