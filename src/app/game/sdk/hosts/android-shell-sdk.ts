import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import { ChannelSDK, type LoginOutcome, type PaymentOutcome, type RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';
import type { UserInfo } from '../user-info';
import { CallAndroid } from './call-android';
import { toReportType } from './report-type';
import { type ShellLogin, toShellAccount } from './shell-login';

const genders: Readonly<Record<number, string>> = {
  [CmdGenderEnum.MALE]: '男',
  [CmdGenderEnum.FEMALE]: '女',
};

/** What the editions on Android share: their channel lives in the shell around the client. */
export abstract class AndroidShellSDK<Settings extends object = object> extends ChannelSDK<Settings> {
  static override __cname = 'AndroidShellSDK';

  protected readonly shell = CallAndroid.getInatance();

  override isLocalSDK(): boolean {
    return true;
  }

  override init(): void {
    this.shell.call('initSdk');
  }

  override loginOut(): void {
    this.shell.call('logout');
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const answer = await this.shell.logIn();
    if (!answer) return undefined;
    // What JSON.parse says of a bad text quotes it, and this one may hold a login token.
    const login = Func.getJsonDataByStr<ShellLogin>(answer);
    if (!login) throw new Error('The shell does not answer in JSON');
    return this.toLogin(login);
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    return this.shell.pay(this.toPayment(order, player));
  }

  protected override report(role: RoleReport): void {
    this.shell.tell('sendRoleInfo', this.toRole(role));
  }

  // ---- What the shells of most channels call things

  protected toLogin(login: ShellLogin): Partial<UserInfo> {
    return toShellAccount(login);
  }

  protected toPayment(order: SdkPayParam, player: CmdPlayerVO): object {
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
      sign: order.sign,
    };
  }

  protected toRole({ kind, player, serverId, serverName }: RoleReport): object {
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
      role_gender: genders[player.gender] ?? '',
      role_power: player.power,
      party_roleid: -1,
      party_rolename: '',
      profession_id: '',
      profession: '',
      friendlist: '',
    };
  }
}
