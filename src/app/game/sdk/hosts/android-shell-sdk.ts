import type { CmdPlayerVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import { ChannelSDK, type LoginOutcome, type PaymentOutcome, type RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';
import type { UserInfo } from '../user-info';
import { CallAndroid } from './call-android';
import { toPublisherPayment, toPublisherRole } from './publisher-words';
import { type ShellLogin, toShellAccount } from './shell-login';

/** What the editions on Android share: their channel lives in the shell around the client. */
export abstract class AndroidShellSDK<Settings extends object = object> extends ChannelSDK<Settings> {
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
    return { ...toPublisherPayment(order, player), sign: order.sign };
  }

  protected toRole(role: RoleReport): object {
    return toPublisherRole(role);
  }
}
