/** A product in the channel's price list. */
export interface PayInfo {
  id: number | string;
  /** Id of the product at the channel. */
  linkId: string;
  name: string;
  /** Price in yuan. */
  amount: number;
}

/** Products by their keys in `payChannelRef`. */
export type PayConfig = Readonly<Record<string, PayInfo | undefined>>;
