/*
 * Awards stars for battles in the trial tower and stores them by floor. `starsOf` judges a report,
 * `earnStars` merges the result into the floor's set, and the totals are added up from that store.
 * A star is kept as the `type` of its condition, so the same condition can't count twice on a
 * floor.
 */
import type { CmdBattleReportVO, CmdTrialTowerStage } from '#app/generated/messages';
import { type BattleOutcome, outcomeOf } from '#sandbox/battle/outcome';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';

/** Conditions for stars, by `type` in `trialTowerConditionRef`. */
const isMet: Readonly<Record<number, (outcome: BattleOutcome, number: number) => boolean>> = {
  1: ({ isWon }) => isWon,
  2: ({ fallen }, number) => fallen <= number,
  3: ({ rounds }, number) => rounds <= number,
  22: ({ hpLeft }, number) => hpLeft >= number,
};

/** The conditions for stars that a battle has met. Empty after a defeat. */
export function starsOf(report: CmdBattleReportVO): number[] {
  const outcome = outcomeOf([report]);
  // Without this, a lost battle could still earn stars for few rounds.
  if (!outcome.isWon) return [];
  const [floor] = rows('trialTowerRef').where('stageRefId', report.stageRefId)?.rows ?? [];
  // A condition whose type isn't in `isMet` counts as not met.
  return (floor?.starCondition ?? [])
    .filter(({ type, number }) => isMet[type]?.(outcome, number))
    .map(({ type }) => type);
}

const earned = playerState('towerStars', () => ({ floors: [] as number[][] }));

/** Adds stars to a floor. Stars from earlier battles stay. */
export function earnStars(player: Player, floor: number, stars: readonly number[]): void {
  const { floors } = earned(player);
  // Floors count from 1, the array from 0. A floor with stars 1 and 2 that now earns 1 and 3 ends
  // up with 1, 2 and 3.
  floors[floor - 1] = [...new Set([...(floors[floor - 1] ?? []), ...stars])];
}

export function starredFloors(player: Player): CmdTrialTowerStage[] {
  return earned(player).floors.map(starSet => ({ star: starSet.length, starSet }));
}

export function totalStars(player: Player): number {
  return earned(player).floors.reduce((sum, stars) => sum + stars.length, 0);
}
