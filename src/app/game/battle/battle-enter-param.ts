import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO, CmdGoods, CmdPeakDuelPlayer } from '#app/generated/messages';

/**
 * What a feature hands over to have a battle shown. Whoever plays it, ends it or shows its result reads it, too.
 *
 * ```ts
 * DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, autoHide: !this.ishowBattle });
 * ```
 */
export interface BattleEnterParam {
  /** The battle; the first one of a chain. */
  report: CmdBattleReportVO;
  /**
   * The battles that follow it. The list stays the caller's own: the replay takes each report from its front when it
   * begins to play it.
   */
  extraReport?: CmdBattleReportVO[];
  /** All battles of a chain, also those that were shown already. It is noted when the first one is entered. */
  chain?: readonly CmdBattleReportVO[];
  /** Where the report's stage doesn't tell it. */
  fightType?: enumBattleType;
  /** A battle of the past: it has no result. */
  justWatch?: boolean;
  /** Runs without being shown. */
  autoHide?: boolean;
  /** Shown from the present moment on, because it began before. */
  isMidEnter?: boolean;
  /** The floor, level or the like that the battle is about. */
  refId?: number;
  /** The player's level and experience before the battle. */
  lv?: number;
  exp?: number;
  /** The two sides for the results of duels. */
  arenaInfo?: { left: unknown; right: unknown };
  /** What a whole series of battles has brought. */
  tlReward?: CmdGoods[];
  left?: CmdPeakDuelPlayer;
  right?: CmdPeakDuelPlayer;
  /** For the result of a duel at the peak: 1 won, 2 lost. */
  type?: number;
}
