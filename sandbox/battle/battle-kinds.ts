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

/** The client's request for a battle. Most kinds of battles only need the stage. */
export type BattleRequest = Readonly<CmdStartBattleReqMsg>;

/**
 * Rules for battles against the stages of one kind. A feature exports them by their `enumBattleType`:
 *
 * ```ts
 * export const battles: BattleKinds = {
 *   [enumBattleType.dg]: { team: heroFormationType.dg, reward: (_player, stage) => stage.firstReward ?? [] },
 * };
 * ```
 *
 * Battles with a request of their own use {@link challenge}.
 */
export interface BattleKind {
  /** The player's team that fights: a `refId` of `teamRef`. */
  team: number;
  /** Returns the ids of the team's heroes that take part. Default: all. */
  fighters?(player: Player): readonly Int64[];
  /** Refuses the request if the player may not fight this battle now. */
  check?(player: Player, stage: StageRow, request: BattleRequest): void;
  /** Returns the enemies. Default: those of the stage. */
  enemies?(player: Player, stage: StageRow, request: BattleRequest): Army;
  /** Returns additional attributes for the player's team. */
  gains?(player: Player): Army['gains'];
  /**
   * Returns the stored HP ratios of the player's heroes, for modes in which they don't recover. Updated after each
   * battle.
   */
  hpRatios?(player: Player): HpRatios;
  /** Returns the reward for a victory. */
  reward?(player: Player, stage: StageRow): GoodsList;
  /** Returns additional data for the result screen. */
  extend?: Challenge['extend'];
  /** Gives rewards immediately, because the client doesn't report the end of the replay. */
  endsAtOnce?: true;
  /** Called after a victory, when the client has reported the end of the replay. */
  won?(player: Player, stage: StageRow): void;
  /** Called after every battle, won or lost, when the client has reported the end of the replay. */
  ended?(player: Player, report: CmdBattleReportVO): void;
}

/** Kinds of battles by `enumBattleType`. */
export type BattleKinds = Readonly<Record<number, BattleKind | undefined>>;
