import type { CmdPlayerVO } from '#app/generated/messages';
import { int64ToText } from '#framework/proto/int64';
import type { RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';

export interface QuickLogin {
  status: boolean;
  message?: string;
  data?: {
    uid: string | number;
    username: string;
    token: string;
    channelId?: string | number;
    time?: number;
    message?: string;
  };
}

/** What the aggregator's script offers to web pages. It takes records as JSON. */
export interface QuickSDK {
  init(productCode: string, productKey: string, isDebug: false, done: () => void): void;
  setLogoutNotification(listener: () => void): void;
  setSwitchAccountNotification?(listener: () => void): void;
  login(answer: (login: QuickLogin) => void): void;
  logout(answer: () => void): void;
  pay(request: string, answer: (result?: { status?: boolean }) => void): void;
  uploadGameRoleInfo(role: string, answer: () => void): void;
  getExtrasConfig?(channelId: string | number | undefined): string | number | undefined;
  getExtendsVal(name: '', answer: () => void): void;
}

export function findQuickSDK(): QuickSDK | undefined {
  return (globalThis as { QuickSDK?: QuickSDK }).QuickSDK;
}

export const toQuickText = (record: object): string => JSON.stringify(record, int64ToText);

/** What the aggregator is told of an order, whatever the edition. */
export function toQuickPayment(order: SdkPayParam, player: CmdPlayerVO): object {
  return {
    cpOrderNo: order.orderid,
    serverId: order.serverid,
    userServer: order.serverName,
    userRoleId: order.playerId,
    userRoleName: player.nickname,
    userLevel: player.level,
    amount: String(order.price),
    goodsId: order.linkId,
    subject: order.name,
    desc: order.name,
    count: 1,
    quantifier: '个',
    extrasParams: '',
  };
}

/** What it is told of a role. */
export function toQuickRole({ player, serverId, serverName }: RoleReport): object {
  return {
    serverId,
    serverName,
    userRoleName: player.nickname,
    userRoleId: String(player.playerId),
    userRoleBalance: player.diamond,
    vipLevel: player.vipLevel,
    userRoleLevel: player.level,
    roleCreateTime: player.registerTime,
    partyId: player.guildId,
    partyName: player.guildName,
    gameRolePower: player.power,
    partyRoleName: '',
    profession: '',
    friendlist: '',
  };
}
