import { Func } from '#framework/func';
import type { UserInfo } from '../user-info';

/** Account data of most shells. Some send numbers as texts. */
export interface ShellLogin {
  uid: string;
  /** Seconds. */
  time: number | string;
  username: string;
  token: string;
  /** Token for the channel's own services. */
  ctoken?: string;
}

export function toShellAccount({ uid, time, username, token }: ShellLogin): Partial<UserInfo> {
  const timeStamp = Func.toNum(time, 0);
  return { openId: uid, uid: Func.toNum(uid), name: username, token, timeStamp, creatTime: timeStamp };
}
