/*
 * Translates between the game's data and the fields that an aggregator's iOS shell uses. The
 * inherited shell class does the talking, and the overrides here only convert: toLogin turns the
 * shell's answer into account data, while toPayment and toRole build what is sent. Both of these
 * start from getRoleInfo, so a change to its fields affects payments and reports alike.
 */
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';
import type { RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { IOSShellSDK } from '../hosts/ios-shell-sdk';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';

/**
 * The shell's login data as toLogin reads it. The cast there checks nothing at run time.
 */
interface QuickLogin {
  uid: string;
  userNick?: string;
  user_token: string;
}

/** Adapter for iOS shells of an aggregator that serves many channels. */
export class QuickIOS extends IOSShellSDK {
  override getUserType(): SDK_TYPE {
    return SDK_TYPE.QuickMARO3Blend;
  }

  /** Describes the role for payments and reports. */
  getRoleInfo(
    order?: Pick<SdkPayParam, 'payExtra'>,
    isCreate = '0',
    player: CmdPlayerVO = DI.CacheMgr.getCmdPlayer()!,
  ): object {
    // The server comes from the current model and not from the order or the report. Without a
    // player argument, the cached player is used and must exist by then. Numbers are sent as text,
    // so level 12 becomes "12".
    const { serverId, serverInfo } = DI.ModelMgr.ModelServer;
    return {
      serverName: serverInfo?.name,
      gameRoleName: player.nickname,
      serverId: String(serverId),
      gameRoleID: String(player.playerId),
      gameUserBalance: String(player.diamond),
      vipLevel: String(player.vipLevel),
      gameUserLevel: String(player.level),
      partyName: player.guildName,
      creatTime: String(player.registerTime),
      fightPower: String(player.power),
      partyId: String(player.guildId),
      professionId: '',
      profession: '',
      roleGender: player.gender === CmdGenderEnum.FEMALE ? '女' : '男',
      partyRoleId: '',
      partyRoleName: '',
      extrasParams: order?.payExtra ?? '',
      isCreate,
    };
  }

  protected override toLogin(login: object): Partial<UserInfo> {
    // Renames user_token to token, the name that the game's account uses.
    const { uid, userNick, user_token: token } = login as QuickLogin;
    const now = TimeUtil.now();
    const times = { timeStamp: now, creatTime: now };
    // openId keeps the id as the shell sent it, while uid holds it as a number. The shell's data
    // has no time here, so both times are taken from the game's clock.
    return { openId: uid, uid: Func.toNum(uid), name: userNick, token, loginToken: '', ...times };
  }

  protected override toPayment(order: SdkPayParam): object {
    // The defaults replace undefined only. The price has none, so an order must carry it.
    const { goodsid = '', name = '', orderid = '', price } = order;
    // Passing the order puts its payExtra into extrasParams. isCreate stays "0", since a payment
    // never creates a role.
    return {
      ...this.getRoleInfo(order),
      goodsId: goodsid,
      productName: name,
      cpOrderID: orderid,
      count: '1',
      amount: String(price),
      callbackUrl: '',
      productDesc: name,
    };
  }

  protected override toRole({ kind, player }: RoleReport): object {
    // Passes the report's own player instead of the cached one. A createRole report gives isCreate
    // "1", and each other kind gives "0".
    return this.getRoleInfo(undefined, kind === SendInfoType.createRole ? '1' : '0', player);
  }
}

export const adapters: Adapters = editions(QuickIOS, {
  QuickROVA1IOSSdk: { userType: SDK_TYPE.QuickROVA1Blend },
  QuickROVA2IOSSdk: { userType: SDK_TYPE.QuickROVA2Blend },
  QuickROVA3IOSSdk: { userType: SDK_TYPE.QuickROVA3Blend },
  QuickROVA4IOSSdk: { userType: SDK_TYPE.QuickROVA4Blend },
  QuickROVA5IOSSdk: { userType: SDK_TYPE.QuickROVA5Blend },
  QuickMARO3IOSSdk: { userType: SDK_TYPE.QuickMARO3Blend },
  QuickMARO4IOSSdk: { userType: SDK_TYPE.QuickMARO4Blend },
});
