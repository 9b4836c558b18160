/*
 * Translates the game's logins, orders and roles into the field names of an aggregator's Android
 * shell. The base class exchanges the messages with the shell, and the three conversions here only
 * build plain objects for it. They send most numbers as texts. Editions add nothing but a user
 * type.
 */
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import type { RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { AndroidShellSDK } from '../hosts/android-shell-sdk';
import type { ShellLogin } from '../hosts/shell-login';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';

/** Adapter for Android shells of an aggregator that serves many channels. */
export class QuickAndroid extends AndroidShellSDK {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.QuickMARO3Blend;
  }

  /**
   * Builds the whole account itself and doesn't call the base class. The shell's id serves as both
   * `openId` and `uid`. Both times come from a single reading of the game's clock, so they are
   * equal.
   */
  protected override toLogin({ uid, username, token, ctoken }: ShellLogin): Partial<UserInfo> {
    const now = TimeUtil.now();
    return { openId: uid, uid, name: username, token, ctoken, timeStamp: now, creatTime: now };
  }

  /**
   * Ids, levels and balances become texts, but `count`, `amount` and `price` keep their number
   * form. The count is fixed at 1, so the amount equals the price: an order for 30 has 30 in both
   * fields.
   */
  protected override toPayment(order: SdkPayParam, player: CmdPlayerVO): object {
    return {
      serverID: String(order.serverid),
      serverName: order.serverName,
      gameRoleName: player.nickname,
      gameRoleID: String(player.playerId),
      roleCreateTime: String(player.registerTime),
      gameRoleLevel: String(player.level),
      gameRoleBalance: String(player.diamond),
      vipLevel: String(player.vipLevel),
      partyName: player.guildName,
      goodsID: order.goodsid,
      goodsName: order.name,
      cpOrderID: order.orderid,
      count: 1,
      amount: order.price,
      price: order.price,
      goodsdesc: order.name,
      extrasParams: order.payExtra,
      callbackUrl: '',
    };
  }

  /**
   * `createRole` is '1' only for the report of a new role and '0' for every other kind. Only
   * `FEMALE` gives '女', so an unknown gender is reported as '男'. A player without a guild, whose
   * id is 0, gets the `partyId` '0'. The guild rank, profession and friend fields are constants,
   * not data of the player.
   */
  protected override toRole({ kind, player, serverId, serverName }: RoleReport): object {
    return {
      createRole: kind === SendInfoType.createRole ? '1' : '0',
      serverID: String(serverId),
      serverName,
      gameRoleName: player.nickname,
      gameRoleID: String(player.playerId),
      gameRoleBalance: String(player.diamond),
      vipLevel: String(player.vipLevel),
      gameRoleLevel: String(player.level),
      partyName: player.guildName,
      roleCreateTime: String(player.registerTime),
      partyId: String(player.guildId),
      gameRoleGender: player.gender === CmdGenderEnum.FEMALE ? '女' : '男',
      gameRolePower: String(player.power),
      partyRoleId: '-1',
      partyRoleName: '',
      professionId: '',
      profession: '',
      friendlist: '',
    };
  }
}

/**
 * Only the editions are registered, not `QuickAndroid` itself, so the user type that the class
 * returns is just a fallback.
 */
export const adapters: Adapters = editions(QuickAndroid, {
  QuickROVA1AndroidSdk: { userType: SDK_TYPE.QuickROVA1Blend },
  QuickROVA2AndroidSdk: { userType: SDK_TYPE.QuickROVA2Blend },
  QuickROVA3AndroidSdk: { userType: SDK_TYPE.QuickROVA3Blend },
  QuickROVA4AndroidSdk: { userType: SDK_TYPE.QuickROVA4Blend },
  QuickROVA5AndroidSdk: { userType: SDK_TYPE.QuickROVA5Blend },
  // Shares its accounts with the next edition.
  QuickMARO3AndroidSdk: { userType: SDK_TYPE.QuickMARO4Blend },
  QuickMARO4AndroidSdk: { userType: SDK_TYPE.QuickMARO4Blend },
});
