import type { RechargeRow } from '#app/ref/rows/recharge';

/** Row of `monsterAppearRechargeRef`. */
export interface SoulPack extends RechargeRow {
  /** Picture of the day's hero. */
  heroIcon: string;
}
