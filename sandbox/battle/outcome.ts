import type { CmdBattleReportVO } from '#app/generated/messages';
import { type HpRatios, recordHpRatios } from './hp-ratios';

/** Result of a battle for the left side. */
export interface BattleOutcome {
  isWon: boolean;
  rounds: number;
  fallen: number;
  /** Remaining HP of the whole team, in ten-thousandths. */
  hpLeft: number;
}

/** Returns the result of a battle, or of several in a row that the same team has fought without recovering. */
export function outcomeOf(reports: readonly CmdBattleReportVO[]): BattleOutcome {
  const [first] = reports;
  const last = reports[reports.length - 1];
  const ratios: HpRatios = {};
  for (const report of reports) recordHpRatios(report, ratios);
  const left = first.leftBattleInfo.monsterInfo.map(({ monsterUniqueId }) => ratios[monsterUniqueId] ?? 1);
  return {
    isWon: last.winPlayerId === last.leftBattleInfo.playerInfo.playerId,
    // Skips the first entry, which isn't a round: it contains the passive skills.
    rounds: reports.reduce((sum, { tlCmdBattleCombat }) => sum + tlCmdBattleCombat.length - 1, 0),
    fallen: left.filter(life => life <= 0).length,
    hpLeft: (10_000 * left.reduce((sum, life) => sum + life, 0)) / left.length,
  };
}
