import type { RefRow } from '#app/ref/ref-rows';

/** What a player has paid for. */
export interface Purchase {
  readonly product: RefRow<'payChannelRef'>;
  /** What the feature that offered it says of the offer: its kind, a `RechargeType`, and its row. */
  readonly extend: {
    readonly rechargeType?: string;
    readonly id?: string;
    readonly subId?: number | string;
    /** The item that made it cheaper. */
    readonly coupon?: number;
    readonly [detail: string]: unknown;
  };
}
