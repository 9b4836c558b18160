import type { CmdBattleReportVO } from '#app/generated/messages';
import { type HpRatios, recordHpRatios } from './hp-ratios';

/** How it went for those on the left. */
export interface BattleOutcome {
  isWon: boolean;
  rounds: number;
  fallen: number;
  /** What the whole team has left of its lives, in hundredths of a percent. */
  hpLeft: number;
}

/** The course of a battle, or of several that one team has fought without a rest. */
export function outcomeOf(reports: readonly CmdBattleReportVO[]): BattleOutcome {
  const [first] = reports;
  const last = reports[reports.length - 1];
  const ratios: HpRatios = {};
  for (const report of reports) recordHpRatios(report, ratios);
  const left = first.leftBattleInfo.monsterInfo.map(({ monsterUniqueId }) => ratios[monsterUniqueId] ?? 1);
  return {
    isWon: last.winPlayerId === last.leftBattleInfo.playerInfo.playerId,
    // The first entry is how both sides come.
    rounds: reports.reduce((sum, { tlCmdBattleCombat }) => sum + tlCmdBattleCombat.length - 1, 0),
    fallen: left.filter(life => life <= 0).length,
    hpLeft: (10_000 * left.reduce((sum, life) => sum + life, 0)) / left.length,
  };
}
