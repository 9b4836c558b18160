import type { CmdSummonPoolInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    pools?: Pools;
  }
}

/** Special rules of pools, by the `refId` of `poolInfoRef`. */
export type Pools = Readonly<Record<number, PoolRules | undefined>>;

export interface PoolRules {
  /** Refuses draws that aren't allowed now. Called before the player pays. */
  check?(player: Player, count: number): void;
  /** Called after the draws. */
  drawn?(player: Player, goods: readonly Goods[]): void;
  /** Returns further fields for the client. */
  info?(player: Player): Partial<Body<CmdSummonPoolInfo>>;
}
