import type { CmdBattleReportVO, CmdStartBattleReqMsg } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import type { GoodsList } from '#sandbox/economy/goods';
import type { Army } from './army';
import type { Challenge } from './challenge';
import type { HpRatios } from './hp-ratios';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    battles?: BattleKinds;
  }
}

/** What the client has asked for when it began a battle. Most kinds need nothing but the stage. */
export type BattleRequest = Readonly<CmdStartBattleReqMsg>;

/**
 * What the battles against the stages of one kind are about. A feature's file exports it under the battles' type:
 *
 * ```ts
 * export const battles: BattleKinds = {
 *   [enumBattleType.dg]: { team: heroFormationType.dg, reward: (_player, stage) => stage.firstReward ?? [] },
 * };
 * ```
 *
 * Battles that begin by a request of their own use {@link challenge}.
 */
export interface BattleKind {
  /** The player's team that fights: a `refId` of `teamRef`. */
  team: number;
  /** Which of its heroes fight, where not all of them do. */
  fighters?(player: Player): readonly Int64[];
  /** Refuses the battle when the player may not fight it now. */
  check?(player: Player, stage: StageRow, request: BattleRequest): void;
  /** Whom he meets, where it isn't the stage's own army. */
  enemies?(player: Player, stage: StageRow, request: BattleRequest): Army;
  /** What helps his team in this battle. */
  gains?(player: Player): Army['gains'];
  /** What his heroes have left of their lives, where they don't recover: it is kept up to date. */
  hpRatios?(player: Player): HpRatios;
  /** What a victory brings. */
  reward?(player: Player, stage: StageRow): GoodsList;
  /** What else the result tells. */
  extend?: Challenge['extend'];
  /** The client doesn't tell when it has seen the end: all that comes of the battle comes at once. */
  endsAtOnce?: true;
  /** Called when the client has seen the end of a battle that the player has won. */
  won?(player: Player, stage: StageRow): void;
  /** The same whoever has won. */
  ended?(player: Player, report: CmdBattleReportVO): void;
}

/** By their `enumBattleType`. */
export type BattleKinds = Readonly<Record<number, BattleKind | undefined>>;
