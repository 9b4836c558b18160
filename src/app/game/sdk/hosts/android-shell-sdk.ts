/*
 * Runs a channel's login, payments and role reports through the one `CallAndroid` bridge. The
 * shell answers a login with JSON text and a payment with a flag, and the formatting methods at
 * the end translate between its fields and the game's. An edition whose channel uses other fields
 * overrides those methods and keeps the flow above them.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { Func } from '#framework/func';
import { ChannelSDK, type LoginOutcome, type PaymentOutcome, type RoleReport } from '../channel-sdk';
import type { SdkPayParam } from '../sdk-pay-param';
import type { UserInfo } from '../user-info';
import { CallAndroid } from './call-android';
import { toPublisherPayment, toPublisherRole } from './publisher-words';
import { type ShellLogin, toShellAccount } from './shell-login';

/** Base class for editions on Android, whose channel runs in the native shell. */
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
    // An empty answer means that the shell has no account. It ends the login without an error,
    // whereas text that can't be parsed throws below.
    if (!answer) return undefined;
    // Don't use `JSON.parse`: its error messages quote the text, which may contain a login token.
    const login = Func.getJsonDataByStr<ShellLogin>(answer);
    if (!login) throw new Error('The shell does not answer in JSON');
    return this.toLogin(login);
  }

  protected override takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    // Stays pending until the shell answers, because `pay` has no timeout.
    return this.shell.pay(this.toPayment(order, player));
  }

  protected override report(role: RoleReport): void {
    this.shell.send('sendRoleInfo', this.toRole(role));
  }

  // ---- Formats of most channels

  protected toLogin(login: ShellLogin): Partial<UserInfo> {
    return toShellAccount(login);
  }

  protected toPayment(order: SdkPayParam, player: CmdPlayerVO): object {
    // `sign` comes after the spread, so the order's signature replaces a field of that name from
    // `toPublisherPayment`.
    return { ...toPublisherPayment(order, player), sign: order.sign };
  }

  protected toRole(role: RoleReport): object {
    return toPublisherRole(role);
  }
}
