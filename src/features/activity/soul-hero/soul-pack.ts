import type { RechargeRow } from '#app/ref/rows/recharge';

/** A row of `monsterAppearRechargeRef`. */
export interface SoulPack extends RechargeRow {
  /** The drawing of who stands in the gate. */
  heroIcon: string;
}
