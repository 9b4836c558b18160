import type { RefRow } from '#app/ref/ref-rows';

/** A paid offer: a row of `payChannelRef`. */
export type Offer = RefRow<'payChannelRef'>;

/** What an offer is, as its feature tells the game server. */
export interface PayExtend {
  /** One of `RechargeType`. */
  rechargeType?: string;
  /** The offer's row in the tables of its feature. */
  id?: string;
  subId?: number | string;
  /** The item that makes the offer cheaper. */
  coupon?: number;
  [detail: string]: unknown;
}

/** What a player is about to buy. */
export interface Purchase {
  readonly offer: Offer;
  readonly extend: PayExtend;
}
