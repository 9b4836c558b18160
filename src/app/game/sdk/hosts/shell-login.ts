import { Func } from '#framework/func';
import type { UserInfo } from '../user-info';

/** What the shells of most channels say of an account. Some write numbers as texts. */
export interface ShellLogin {
  uid: string;
  /** In seconds. */
  time: number | string;
  username: string;
  token: string;
  /** Proves the account to the channel's own services. */
  ctoken?: string;
}

export function toShellAccount({ uid, time, username, token }: ShellLogin): Partial<UserInfo> {
  const timeStamp = Func.toNum(time, 0);
  return { openId: uid, uid: Func.toNum(uid), name: username, token, timeStamp, creatTime: timeStamp };
}
