import type { RefRow } from '#app/ref/ref-rows';

/** A paid offer: a row of `payChannelRef`. */
export type Offer = RefRow<'payChannelRef'>;

/** Describes an offer for the game server. */
export interface PayExtend {
  /** One of `RechargeType`. */
  rechargeType?: string;
  /** Id of the offer's row in its feature's table. */
  id?: string;
  subId?: number | string;
  /** Id of the discount card that is used. */
  coupon?: number;
  [detail: string]: unknown;
}

export interface Purchase {
  readonly offer: Offer;
  readonly extend: PayExtend;
}
