import type { CmdSummonPoolInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    pools?: Pools;
  }
}

/** What features add to the draws from their own pools. Each names its pools by the `refId` of `poolInfoRef`. */
export type Pools = Readonly<Record<number, PoolRules | undefined>>;

export interface PoolRules {
  /** Refuses draws that the player may not make now, before he pays for them. */
  check?(player: Player, count: number): void;
  /** Called with what he has drawn. */
  drawn?(player: Player, goods: readonly Goods[]): void;
  /** What he is told of the pool beside its free draws. */
  info?(player: Player): Partial<Body<CmdSummonPoolInfo>>;
}
