import type { CmdBattleReportVO } from '#app/generated/messages';
import { type Lives, noteLives } from './lives';

/** How it went for those on the left. */
export interface Course {
  isWon: boolean;
  rounds: number;
  fallen: number;
  /** What the whole team has left of its lives, in hundredths of a percent. */
  life: number;
}

/** The course of a battle, or of several that one team has fought without a rest. */
export function courseOf(reports: readonly CmdBattleReportVO[]): Course {
  const [first] = reports;
  const last = reports[reports.length - 1];
  const lives: Lives = {};
  for (const report of reports) noteLives(report, lives);
  const left = first.leftBattleInfo.monsterInfo.map(({ monsterUniqueId }) => lives[monsterUniqueId] ?? 1);
  return {
    isWon: last.winPlayerId === last.leftBattleInfo.playerInfo.playerId,
    // The first entry is how both sides come.
    rounds: reports.reduce((sum, { tlCmdBattleCombat }) => sum + tlCmdBattleCombat.length - 1, 0),
    fallen: left.filter(life => life <= 0).length,
    life: (10_000 * left.reduce((sum, life) => sum + life, 0)) / left.length,
  };
}
