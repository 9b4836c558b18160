import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { BattleEnterParam } from './battle-enter-param';

/**
 * Settings of one type of battle. Every field is optional: by default the right side is named after its player, the
 * report decides who has won, and the common victory or defeat screen opens.
 *
 * Each feature exports its types from a file `battle-….ts` in its folder, which is found by its name. Don't name
 * screens like that. Result screens belong into the feature's `screens.ts`, see `CtrlBehavior`.
 *
 * ```ts
 * // src/features/war/battle-ladder.ts
 * export default {
 *   [enumBattleType.ladder]: {
 *     scene: 1011,
 *     showVictory: battle => DI.CtrlMgr.CtrlBattle.battleSkyEnd.load([battle, true]),
 *     showDefeat: battle => DI.CtrlMgr.CtrlBattle.battleSkyEnd.load([battle, false]),
 *   },
 * } satisfies BattleModes;
 * ```
 */
export interface BattleMode {
  // ---- During the battle
  /** Title of the right side. Default: the name of its player. */
  enemyTitle?(stageName: string, report: CmdBattleReportVO): string;
  /** Row of `scenceRef` for the background. Default: that of the stage. */
  scene?: number;
  /** Label and additional action of the button that ends the battle early. */
  endButton?: { title: string; run(): void };
  /**
   * Whether the player can leave while the battle continues in the background. Default: true if `setIsShown` is
   * defined.
   */
  canBeLeft?: boolean;
  /**
   * Called with true when a battle is shown, and with false when the player leaves it: the following ones then run in
   * the background.
   */
  setIsShown?(isShown: boolean): void;

  // ---- After the battle
  /** All types that count as the same battle, including this one. `BattleMgr` runs only one of them at a time. */
  sameBattleTypes?: ReadonlySet<enumBattleType>;
  /** `false` opens no result screen. */
  hasResult?: false;
  isWon?(battle: BattleEnterParam): boolean;
  showVictory?(battle: BattleEnterParam): void;
  showDefeat?(battle: BattleEnterParam): void;
  /** Opens the result screen for a battle that was queued with `addBattlePoolWin`. */
  showPoolWin?(battle: BattleEnterParam): void;
  /** Whether the next battle starts automatically after a victory. */
  isAuto?(): boolean;
  /** Resumes a battle that was running when the player logged out. By default it is ended without a result screen. */
  resume?(report: CmdBattleReportVO): void;
}

export type BattleModes = { readonly [type in enumBattleType]?: BattleMode };
