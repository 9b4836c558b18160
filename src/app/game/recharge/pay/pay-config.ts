/** A product as the channel sells it. */
export interface PayInfo {
  id: number | string;
  /** The product's id at the channel. */
  linkId: string;
  name: string;
  /** The price in yuan. */
  amount: number;
}

/** The products by the keys of the goods. */
export type PayConfig = Readonly<Record<string, PayInfo | undefined>>;
