/**
 * The account that is logged in, as the channel's adapter delivered it. Later steps of the login add to it.
 */
export interface UserInfo {
  /** The account's id at its channel. */
  openId?: string;
  /** The channel's user id. */
  uid?: number | string;
  name?: string;
  /** One of `SDK_TYPE`. */
  userType?: number;
  /** Proves the account to the channel's verification. */
  token?: string;
  /** Proves the account to the channel's own services. */
  ctoken?: string;
  /** Proves the account to the game server, together with `timeStamp`. */
  loginToken?: string;
  timeStamp?: number;
  creatTime?: number;
  key?: string;
  channelId?: string | number;
  /** Whether the login succeeded; `tip` says why it did not. */
  isOK?: boolean;
  tip?: string;
  /** What the center server gives the account for the game server, and nobody else reads. */
  extra?: string;
  /** The address from which the account logged in. */
  ip?: string;
  /** Set when the channel has banned the account. */
  banned?: boolean;
  douyinAccessToken?: string;
}
