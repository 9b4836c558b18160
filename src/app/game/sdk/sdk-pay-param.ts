/** An order that the order service has accepted, as input for the channel's payment. */
export interface SdkPayParam {
  orderid: string;
  queryId: string;
  /** Name of the product. */
  name: string;
  /** Id of the offer. */
  goodsid: string;
  /** Id of the product at the channel. */
  linkId: string;
  playerId: string;
  /** Yuan. */
  price: number;
  serverid: number;
  serverName: string;
  payurl: string;
  /** Key of the offer in `payChannelRef`. */
  payRefId: string;
  /** Code of the sub-channel. */
  channel: string;
  /** Data from the order service for the channel. Both fields have the same value. */
  sign: string;
  payExtra: string;
}
