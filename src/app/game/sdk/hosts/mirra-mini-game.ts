/*
 * Defines the publisher's mini-game script and translates the game's orders and roles into its
 * field names. Adapters build a request with the two converters and pass it to the script
 * themselves; only the text check is wrapped in a promise here.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { ask } from '../ask';
import type { RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';

/** The publisher's script for mini-games, which is part of the host's package. */
export interface MirraMiniGame {
  /**
   * Like the other functions, it has a single callback for success and failure, so the caller must
   * read the outcome from `result`.
   */
  initSDK(gameId: number, gameKey: string, isDebug: boolean, answer: (result: unknown) => void): void;
  getSDKLogin(answer: (account: unknown) => void): void;
  sdkPay(request: object, answer: (result: unknown) => void): void;
  sdkRoleInfo(role: object, answer: (result: unknown) => void): void;
  sdkmsgSecCheck?(text: string, answer: (result: unknown) => void): void;
}

/**
 * Numbers such as the price go out as text, 6 as '6'. The order id fills both `cp_ext` and
 * `cp_order_no`.
 */
export function toMirraPayment(order: SdkPayParam, player: CmdPlayerVO): object {
  const { serverid, serverName, playerId, linkId, name, orderid, price } = order;
  return {
    server_id: String(serverid),
    sname: serverName,
    role_id: playerId,
    role_name: player.nickname,
    role_level: String(player.level),
    vip_level: String(player.vipLevel),
    product_id: linkId,
    product_num: '1',
    product_name: name,
    product_dest: name,
    cp_ext: orderid,
    money: String(price),
    cp_order_no: orderid,
  };
}

/** Describes a role, as far as all channels of the publisher agree. */
export function toMirraRole({ player, serverId, serverName }: RoleReport): object {
  return {
    vip_level: String(player.vipLevel),
    role_id: String(player.playerId),
    role_level: String(player.level),
    role_name: player.nickname,
    server_id: String(serverId),
    sname: serverName,
  };
}

/**
 * Call it only if the script has `sdkmsgSecCheck`; the `!` checks nothing at run time.
 */
export function askMirraAboutText(sdk: MirraMiniGame, text: string): Promise<unknown> {
  return ask<unknown>(answer => sdk.sdkmsgSecCheck!(text, answer));
}
