/** An order that the order service has accepted, for the channel to take the payment. */
export interface SdkPayParam {
  orderid: string;
  queryId: string;
  /** The name of the goods. */
  name: string;
  /** The id of the offer. */
  goodsid: string;
  /** The product's id at the channel. */
  linkId: string;
  playerId: string;
  /** In yuan. */
  price: number;
  serverid: number;
  serverName: string;
  payurl: string;
  /** The key of the offer. */
  payRefId: string;
  /** The small channel. */
  channel: string;
  /** What the order service says to the channel; both fields hold it. */
  sign: string;
  payExtra: string;
}
