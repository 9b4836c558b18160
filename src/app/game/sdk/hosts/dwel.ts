/*
 * Turns the callback functions of the channel's script into promises and its data into the game's
 * formats. Login, payment and role report each take the script object as an argument, so web pages
 * and mini-games can share them and no state is kept here. Login and payment both go through
 * `askDwel`, while a report is sent without waiting for an answer.
 */
import { ask, loginTimeout, noTimeout } from '../ask';
import type { RoleReport } from '../channel-sdk';
import { SendInfoType } from '../sdk-interface';
import type { UserInfo } from '../user-info';

/** Callbacks of the channel's script. */
export interface DwelHandler<Answer = unknown> {
  onSuccess(answer: Answer): void;
  onFail(error?: unknown): void;
}

interface DwelLogin {
  mUid: string | number;
  mVsign: string;
  mTime?: string | number;
}

/** Functions of the channel's script that web pages and mini-games share. */
export interface Dwel {
  loginWithUI(handler: DwelHandler<DwelLogin>): void;
  pay(request: object, handler: DwelHandler): void;
  sendRoleCreateData(role: object): void;
  sendRoleLoginData(role: object): void;
}

/**
 * Builds the handler pair from the two callbacks of `ask`, so the script's `onFail` becomes a
 * rejection with its error.
 */
export function askDwel<Answer>(
  question: (handler: DwelHandler<Answer>) => unknown,
  timeout?: number,
): Promise<Answer> {
  return ask<Answer>((onSuccess, onFail) => question({ onSuccess, onFail }), timeout);
}

export async function logInAtDwel(dwel: Dwel): Promise<Partial<UserInfo>> {
  const { mUid, mVsign, mTime } = await askDwel<DwelLogin>(
    handler => dwel.loginWithUI(handler),
    loginTimeout,
  );
  // A missing or unreadable time becomes 0: `String(undefined)` parses to `NaN`, which `||`
  // replaces. The text '1700' gives 1700.
  const timeStamp = Number.parseInt(String(mTime), 10) || 0;
  return { openId: String(mUid), uid: mUid, token: mVsign, timeStamp };
}

/** Returns whether the payment succeeded. */
export function payAtDwel(dwel: Dwel, request: object): Promise<boolean> {
  // No timeout, since a player may take any length of time to pay. The reason for a failure is
  // dropped; callers only see `false`.
  const payment = askDwel(handler => dwel.pay(request, handler), noTimeout);
  return payment.then(
    () => true,
    () => false,
  );
}

export function reportToDwel(dwel: Dwel, { kind, player, serverId, serverName }: RoleReport): void {
  const role = {
    roleid: String(player.playerId),
    serverId: String(serverId),
    roleName: player.nickname,
    roleLevel: String(player.level),
    vipLevel: String(player.vipLevel),
    roleCreateTime: player.registerTime,
    serverName,
    userRoleBalance: String(player.diamond),
    partyId: player.guildId,
    partyName: player.guildName,
    power: player.power,
  };
  // An update goes out as login data. Other kinds are ignored.
  if (kind === SendInfoType.createRole) dwel.sendRoleCreateData(role);
  else if (kind === SendInfoType.EnterServer || kind === SendInfoType.update) dwel.sendRoleLoginData(role);
}
