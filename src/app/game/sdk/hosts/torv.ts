/*
 * Connects the game to a publisher's callback-style script: logs in, pays, and describes orders
 * and roles in the script's terms. `ask` turns the callbacks into promises. For a payment,
 * `toTorvPurchase` builds the request that `payAtTorv` hands to the script.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { ask, loginTimeout, noTimeout } from '../ask';
import type { RoleReport } from '../channel-sdk';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import type { UserInfo } from '../user-info';

interface TorvLogin {
  /** 200 on success. Otherwise `message` has the reason. */
  code: number;
  message?: string;
  uid: string | number;
  token: string;
}

interface TorvPurchase {
  isSuccess: boolean;
  cpOrderId: string;
}

/** Functions of the publisher's script that mini-games use. */
export interface Torv {
  onInit(listener: (answer: { code: number }) => void): void;
  login(options: object, answer: (login: TorvLogin) => void): void;
  canPay(): boolean;
  purchase(request: object, answer: (purchase: TorvPurchase) => void): void;
  reportRoleInfo(role: object, answer: () => void): void;
  showMenu?(place: { entryIconX: number; entryIconY: number }): void;
}

export async function logInAtTorv(torv: Torv): Promise<Partial<UserInfo>> {
  const login = await ask<TorvLogin>(answer => torv.login({}, answer), loginTimeout);
  // Uses `||` so that an empty message also falls back to the code: code 500 without a message
  // throws "500".
  if (login.code !== 200) throw new Error(login.message || String(login.code));
  const { uid, token } = login;
  // `openId` and `name` are always texts, while `uid` keeps the type that the script sent.
  return { openId: String(uid), name: String(uid), token, loginToken: token, uid };
}

/** Returns whether the payment succeeded. If payments aren't possible, shows a tip and returns `undefined`. */
export async function payAtTorv(
  torv: Pick<Torv, 'canPay' | 'purchase'>,
  request: object,
): Promise<boolean | undefined> {
  // Must come before the purchase. Callers have to tell `undefined` (never started) from `false`
  // (failed), since both are falsy.
  if (!torv.canPay()) {
    FW.showTip(FW.G_W('暂不支持支付'));
    return undefined;
  }
  // Waits without a limit, unlike the login, because the player may take any time to pay. If the
  // script never answers, this stays pending.
  const purchase = await ask<TorvPurchase>(answer => torv.purchase(request, answer), noTimeout);
  return !!purchase.isSuccess;
}

export function toTorvPurchase(order: SdkPayParam, { nickname, level, vipLevel }: CmdPlayerVO): object {
  const { name, linkId, price, orderid, serverid, playerId, serverName } = order;
  // The price is sent in hundredths and rounded, because the product may not be whole: 0.29 * 100
  // gives 28.999999999999996, which becomes 29. `extendsParam1` is JSON inside a text field, so it
  // has to be parsed separately.
  return {
    productName: name,
    productId: linkId,
    productPrice: Math.round(price * 100),
    cpOrderId: orderid,
    extendsParam1: JSON.stringify({ serverId: serverid, roleId: playerId }),
    extendsParam2: '',
    roleId: playerId,
    roleName: nickname,
    roleLevel: level,
    serverId: String(serverid),
    serverName,
    roleVip: vipLevel,
  };
}

/**
 * Kinds without an entry, such as `update` and `exitServer`, get the fallback in `toTorvRole`.
 */
const reportTypes: Readonly<Partial<Record<SendInfoType, string>>> = {
  [SendInfoType.EnterServer]: 'entergame',
  [SendInfoType.createRole]: 'createrole',
};

/** Describes a role. Unknown kinds of reports count as a new level. */
export function toTorvRole({ kind, player, serverId, serverName }: RoleReport): object {
  return {
    roleId: String(player.playerId),
    roleName: player.nickname,
    roleLevel: player.level,
    serverId: String(serverId),
    serverName,
    roleVip: player.vipLevel,
    rolePower: player.power,
    roleGold: player.gold,
    roleDiamond: player.diamond,
    reportType: reportTypes[kind] ?? 'roleupgrade',
  };
}
