import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO, CmdGoods, CmdPeakDuelPlayer } from '#app/generated/messages';

/**
 * Parameters to show a battle. The replay and the result screens read them, too.
 *
 * ```ts
 * DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, autoHide: !this.ishowBattle });
 * ```
 */
export interface BattleEnterParam {
  /** Report of the battle, or of the first battle of a chain. */
  report: CmdBattleReportVO;
  /**
   * Reports of the following battles of a chain. The replay removes each from the caller's array when it starts to play
   * it.
   */
  extraReport?: CmdBattleReportVO[];
  /** Reports of all battles of a chain, including those already shown. `BattleMgr.addReport` sets it. */
  chain?: readonly CmdBattleReportVO[];
  /** Type of the battle. Default: that of the report's stage. */
  fightType?: enumBattleType;
  /** Replays a past battle, without a result screen. */
  justWatch?: boolean;
  /** Runs the battle in the background. */
  autoHide?: boolean;
  /** Skips the actions that lie in the past, because the battle is already running. */
  isMidEnter?: boolean;
  /** Id of the floor, level or similar that the battle was for. */
  refId?: number;
  /** The player's level and experience before the battle. */
  lv?: number;
  exp?: number;
  /** Both players, for the result screens of duels. */
  arenaInfo?: { left: unknown; right: unknown };
  /** Total reward of a series of battles. */
  tlReward?: CmdGoods[];
  left?: CmdPeakDuelPlayer;
  right?: CmdPeakDuelPlayer;
  /** Result of a peak duel: 1 won, 2 lost. */
  type?: number;
}
