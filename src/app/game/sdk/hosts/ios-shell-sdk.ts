/*
 * Exchanges messages with the iOS shell for login, payment and role reports. Accounts come in as
 * text through `sdkLoginCallback`, which converts them, stores them if `keepsAccount` is set and
 * then delivers them. Payments and reports go out through `callNativeWithInfo`, told apart by
 * `msgType`. Editions with other field names override the formatting methods at the end.
 */
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import type { PaymentOutcome, RoleReport } from '../channel-sdk';
import { jsbSDKCallFunc } from '../native-messages';
import type { SdkPayParam } from '../sdk-pay-param';
import type { UserInfo } from '../user-info';
import { toReportType } from './report-type';
import { SDKIOSBase } from './sdk-ios-base';
import { type ShellLogin, toShellAccount } from './shell-login';

/**
 * Base class for editions on iOS that send messages to the native shell. The shell doesn't report the result of
 * payments.
 */
export abstract class IOSShellSDK<Settings extends object = object> extends SDKIOSBase<Settings> {
  /** Whether to accept accounts that arrive without a request. */
  protected readonly keepsAccount: boolean = true;

  override isCanPay(): boolean {
    return DI.ModelMgr.ModelPublicData.isTishenVerCode;
  }

  override sdkLoginCallback(text: string): void {
    const login = Func.getJsonDataByStr<object>(text);
    const account = login && this.toLogin(login);
    // Text that isn't a JSON object and an account without a token end the same way: the waiting
    // login, if there is one, gets `null`, and nothing is stored.
    if (!account?.token) {
      this.loginCallback?.(null);
      return;
    }
    // Stored before `deliver`, so code that runs on delivery already finds the account in the
    // model. With `keepsAccount` off, the account is only delivered.
    if (this.keepsAccount) DI.ModelMgr.ModelAccount.setUserInfo(this.toAccount(account));
    this.deliver(account);
  }

  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    // `msgType` comes last so that no field from `toPayment` can replace it; the shell needs it to
    // recognise a payment.
    this.callNativeWithInfo({ ...this.toPayment(order, player), msgType: jsbSDKCallFunc.pay });
    // Reached as soon as the message is sent, so it says nothing about whether the player has
    // paid.
    return undefined;
  }

  protected override report(role: RoleReport): void {
    this.callNativeWithInfo({ ...this.toRole(role), msgType: jsbSDKCallFunc.submitData });
  }

  // ---- Formats of most channels

  protected toLogin(login: object): Partial<UserInfo> {
    return toShellAccount(login as ShellLogin);
  }

  /**
   * Each order is for one item, hence the fixed `goods_num`. The diamonds go out twice, as
   * `role_balance` and `coin`, and the order's name serves as both name and description.
   */
  protected toPayment(order: SdkPayParam, player: CmdPlayerVO): object {
    return {
      server_id: order.serverid,
      server_name: order.serverName,
      role_id: order.playerId,
      role_name: player.nickname,
      role_level: player.level,
      vip_level: player.vipLevel,
      role_balance: player.diamond,
      cp_orderid: order.orderid,
      goods_id: order.linkId,
      goods_name: order.name,
      goods_num: 1,
      party_name: player.guildName,
      coin: player.diamond,
      goods_desc: order.name,
      amount: order.price,
      extra: order.payExtra,
    };
  }

  /**
   * A player without a guild is sent with `party_id` 0 instead of a missing field.
   */
  protected toRole({ kind, player, serverId, serverName }: RoleReport): object {
    return {
      type: toReportType(kind),
      server_id: serverId,
      server_name: serverName,
      role_id: player.playerId,
      role_name: player.nickname,
      role_level: player.level,
      role_time: player.registerTime,
      role_gender: player.gender === CmdGenderEnum.MALE ? '男' : '女',
      role_power: player.power,
      role_balance: player.diamond,
      vip_level: player.vipLevel,
      party_id: player.guildId || 0,
      party_name: player.guildName || '',
      profession_id: '',
      profession: '',
      friendlist: '',
    };
  }
}
