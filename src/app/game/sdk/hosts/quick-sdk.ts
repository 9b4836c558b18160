/*
 * Declares the part of the aggregator's web script that the game calls, finds that script at run
 * time and prepares the text it takes. A role report passes through `toQuickRole` and then
 * `toQuickText`, whose result suits `uploadGameRoleInfo`. Nothing here keeps state.
 */
import { int64ToText } from '#framework/proto/int64';
import type { RoleReport } from '../channel-sdk';

export interface QuickLogin {
  status: boolean;
  message?: string;
  /**
   * May be absent, so check it as well as `status` before reading the account.
   */
  data?: {
    uid: string | number;
    username: string;
    token: string;
    channelId?: string | number;
    time?: number;
    message?: string;
  };
}

/** The aggregator's script for web pages. It takes objects as JSON. */
export interface QuickSDK {
  init(productCode: string, productKey: string, isDebug: false, done: () => void): void;
  setLogoutNotification(listener: () => void): void;
  setSwitchAccountNotification?(listener: () => void): void;
  login(answer: (login: QuickLogin) => void): void;
  logout(answer: () => void): void;
  /**
   * The answer may come without a result, which therefore can't be taken as a success or read
   * without a check.
   */
  pay(request: string, answer: (result?: { status?: boolean }) => void): void;
  uploadGameRoleInfo(role: string, answer: () => void): void;
  getExtrasConfig?(channelId: string | number | undefined): string | number | undefined;
  getExtendsVal(name: '', answer: () => void): void;
}

/**
 * Looks the script up on each call, so one that loads late is still found. Until then the result
 * is `undefined`.
 */
export function findQuickSDK(): QuickSDK | undefined {
  return (globalThis as { QuickSDK?: QuickSDK }).QuickSDK;
}

/**
 * The replacer runs for values at any depth, so 64-bit numbers needn't be converted beforehand.
 * `toQuickRole` relies on this where it passes on fields such as `partyId` unchanged.
 */
export const toQuickText = (record: object): string => JSON.stringify(record, int64ToText);

/**
 * Describes a role for the aggregator.
 *
 * @param own - fields that differ between editions
 */
export function toQuickRole(
  { player, serverId, serverName }: RoleReport,
  own: { gameRoleGender: string; partyRoleId: number; professionId: string },
): object {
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
    gameRoleGender: own.gameRoleGender,
    gameRolePower: player.power,
    partyRoleId: own.partyRoleId,
    partyRoleName: '',
    professionId: own.professionId,
    profession: '',
    friendlist: '',
  };
}
