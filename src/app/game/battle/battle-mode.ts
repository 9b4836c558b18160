import type { enumBattleType } from '#app/enum/battle-type';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { BattleEnterParam } from './battle-enter-param';

/**
 * What a kind of battle has of its own. Whatever it leaves out is as usual: the enemies are called like their leader,
 * the report tells who has won, and one screen for all victories or all defeats shows it.
 *
 * A file `battle-….ts` in the feature's folder says all of it. It is found by its name and comes with `app`. Screens
 * have other names; those that tell a result stand in the feature's `screens.ts`, see `CtrlBehavior`.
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
  // ---- While it is seen
  /** What the enemies are called. */
  enemyTitle?(stageName: string, report: CmdBattleReportVO): string;
  /** Where it takes place, whatever its stage says: a row of `scenceRef`. */
  scene?: number;
  /** What the key that ends it early says, and does besides. */
  endKey?: { title: string; run(): void };
  /** The player can turn to something else meanwhile, and hears later who has won. So it is with those that chain, too. */
  canBeLeft?: boolean;
  /** Keeps whether the next battles are seen: not any more once the player has turned to something else. */
  setIsShown?(isShown: boolean): void;

  // ---- Its end
  /** The kinds, this one included, of which the player sees only one at a time. */
  countsWith?: ReadonlySet<enumBattleType>;
  /** Nobody is told who has won. */
  hasResult?: false;
  isWon?(battle: BattleEnterParam): boolean;
  showVictory?(battle: BattleEnterParam): void;
  showDefeat?(battle: BattleEnterParam): void;
  /** Opens its screen in the queue of `addBattlePoolWin`. */
  showPoolWin?(battle: BattleEnterParam): void;
  /** Whether the player lets the next battle begin by itself after a victory. */
  isAuto?(): boolean;
  /** Takes up a battle that still ran when the player was last here. Others end without a word. */
  resume?(report: CmdBattleReportVO): void;
}

export type BattleModes = { readonly [type in enumBattleType]?: BattleMode };
