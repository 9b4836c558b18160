/** The account that is logged in. Created by the channel's adapter, and completed during the login. */
export interface UserInfo {
  /** Id of the account at its channel. */
  openId?: string;
  /** The channel's user id. */
  uid?: number | string;
  name?: string;
  /** One of `SDK_TYPE`. */
  userType?: number;
  /** Token that the channel verifies. */
  token?: string;
  /** Token for the channel's own services. */
  ctoken?: string;
  /** Token for the game server. Valid together with `timeStamp`. */
  loginToken?: string;
  timeStamp?: number;
  creatTime?: number;
  key?: string;
  channelId?: string | number;
  /** Whether the login succeeded. Otherwise `tip` has the reason. */
  isOK?: boolean;
  tip?: string;
  /** Data from the center server that only the game server reads. */
  extra?: string;
  /** IP address from which the account logged in. */
  ip?: string;
  /** Whether the channel has banned the account. */
  banned?: boolean;
  douyinAccessToken?: string;
}
