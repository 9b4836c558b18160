/*
 * Translates the game's order and role data into the flat snake_case records that one family of
 * channel shells expects. Both functions only build and return a new object, so the caller does
 * the sending. Data without a counterpart in the game is filled with constants, such as a quantity
 * of 1.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import type { RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';
import { genderWord } from './gender-word';
import { toReportType } from './report-type';

/** Describes an order for the publisher's Android shells and older web pages. */
export function toPublisherPayment(order: SdkPayParam, player: CmdPlayerVO): object {
  // The price goes out unscaled: an order with price 30 gives `amount` 30, unlike
  // `toTorvPurchase`, which multiplies by 100.
  return {
    cp_orderid: order.orderid,
    server_id: order.serverid,
    server_name: order.serverName,
    role_id: order.playerId,
    role_name: player.nickname,
    role_balance: player.diamond,
    role_level: player.level,
    vip_level: player.vipLevel,
    party_name: player.guildName,
    amount: order.price,
    coin: player.diamond,
    goods_id: order.linkId,
    goods_name: order.name,
    goods_desc: order.name,
    goods_num: 1,
    quantifier: '个',
    extra: order.payExtra,
  };
}

/** Describes a role for the same shells and pages. */
export function toPublisherRole({ kind, player, serverId, serverName }: RoleReport): object {
  // `toReportType` yields 1 for a created role, 2 for entering a server and 3 for other kinds,
  // such as `update`.
  return {
    type: toReportType(kind),
    username: 'username',
    server_id: serverId,
    server_name: serverName,
    role_name: player.nickname,
    role_id: String(player.playerId),
    role_balance: player.diamond,
    vip_level: player.vipLevel,
    role_level: player.level,
    role_time: player.registerTime,
    party_id: player.guildId,
    party_name: player.guildName,
    role_gender: genderWord(player),
    role_power: player.power,
    party_roleid: -1,
    party_rolename: '',
    profession_id: '',
    profession: '',
    friendlist: '',
  };
}
