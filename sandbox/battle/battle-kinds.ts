import type { StageRow } from '#app/ref/rows/battle';
import type { GoodsList } from '../goods';
import type { Player } from '../player';

/**
 * What the battles against the stages of one kind are about. A feature's file exports it under the battles' type:
 *
 * ```ts
 * export const battles: BattleKinds = {
 *   [enumBattleType.dg]: { team: 32, reward: (_player, stage) => stage.firstReward ?? [] },
 * };
 * ```
 */
export interface BattleKind {
  /** The player's team that fights: a `refId` of `teamRef`. */
  team: number;
  /** Refuses the battle when the player may not fight it now. */
  check?(player: Player, stage: StageRow): void;
  /** What a victory brings. */
  reward?(player: Player, stage: StageRow): GoodsList;
  /** Called when the client has seen the end of a battle that the player has won. */
  won?(player: Player, stage: StageRow): void;
}

/** By their `enumBattleType`. */
export type BattleKinds = Readonly<Record<number, BattleKind | undefined>>;
