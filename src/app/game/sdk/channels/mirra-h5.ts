/*
 * Connects web editions to the publisher's `FlimSDK` script. `init` loads the script, keeps its
 * global object and listens for logouts; login, payments and role reports then turn its callbacks
 * into promises or messages. The account stored after login matters again later, because signed
 * role reports read the channel's own id and name from it. Editions differ in their user type and
 * app id.
 */
import { DI } from '#app/controller/di';
import { MD5Util } from '#app/game/sdk/md5-util';
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';
import { int64ToText } from '#framework/proto/int64';
import { ask, loginTimeout, noTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type PaymentOutcome, type RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { toReportType } from '../hosts/report-type';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';
import type { UserInfo } from '../user-info';

/** The publisher's script for web pages of its channels. */
export interface FlimSDK {
  initSDK(appId: string, appKey: string, isReady: true, done: () => void): void;
  sdkLoginout(listener: () => void): void;
  sdklogin(answer: (account: string) => void): void;
  setFlimLogout(answer: (result: unknown) => void): void;
  sdkPay(request: object, answer: (result: unknown) => void): void;
  sdkRoleInfo(role: object, answer: (result: unknown) => void): void;
}

interface FlimLogin {
  uid: string | number;
  uname: string;
  token: string;
  cuid?: string;
  cuname?: string;
}

interface Settings {
  appId: string;
  appKey: string;
  /** Key that signs role reports, for channels that require it. */
  submitSignKey: string;
}

/** Account with the channel's own id and name. */
type MirraAccount = UserInfo & { cuid?: string; cuname?: string };

/**
 * Payment results that count as failures. The comparison is strict, so `null` or `undefined` is
 * not among them.
 */
const failures: readonly unknown[] = [0, false, '0', ''];

/** Adapter for web pages of the publisher's channels. */
export class MirraH5 extends ChannelSDK<Settings> {
  protected override readonly defaults: Settings = { appId: '305', appKey: '', submitSignKey: '' };
  protected override readonly paymentTip = '';
  /**
   * Stays undefined if the scripts don't load or don't define the global. Login, payment and
   * reports assert that it exists, while `loginOut` tolerates its absence.
   */
  private flimSdk: FlimSDK | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.HalderZhiBo;
  }

  override async init(): Promise<void> {
    if (await this.loadScripts()) this.flimSdk = (globalThis as { FlimSDK?: FlimSDK }).FlimSDK;
    const { flimSdk } = this;
    if (!flimSdk) return;
    const { appId, appKey } = this.settings;
    // A failure is caught here, so the logout listener below is still registered afterwards.
    await ask(done => flimSdk.initSDK(appId, appKey, true, done)).catch(error =>
      this.error('初始化失败', error),
    );
    flimSdk.sdkLoginout(() => void DI.GameStateMgr.switchToLoginByMyself(false));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const text = await ask<string>(answer => this.flimSdk!.sdklogin(answer), loginTimeout);
    // The channel answers with JSON in a text. Without a usable object the login fails with an
    // error instead of storing an account without an id.
    const login = Func.getJsonDataByStr<FlimLogin>(text);
    if (!login) throw new Error('The channel does not answer in JSON');
    const { uid, uname: name, token, cuid, cuname } = login;
    // `openId` is always a text, while `uid` keeps the type that the channel sent. `cuid` and
    // `cuname` are kept for `toSigned`.
    const account: Partial<MirraAccount> = { openId: String(uid), uid, name, token, cuid, cuname };
    return account;
  }

  /** The channel only reports failures. The game server knows whether the payment succeeded. */
  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    // Ids of the role and the server go out as texts, the quantity is fixed at one, and a missing
    // `payExtra` becomes an empty text.
    const request = {
      vip_level: player.vipLevel,
      role_id: int64ToText('role_id', player.playerId),
      role_level: player.level,
      role_name: player.nickname,
      server_id: String(order.serverid),
      sname: order.serverName,
      product_id: order.linkId,
      product_num: '1',
      product_name: order.name,
      product_dest: order.name,
      money: order.price,
      cp_order_no: order.orderid,
      cp_ext: order.payExtra || '',
    };
    const result = await ask<unknown>(answer => this.flimSdk!.sdkPay(request, answer), noTimeout);
    // A result of '0' gives `false`, a known failure. Any other result gives `undefined`, which
    // claims neither success nor failure.
    return failures.includes(result) ? false : undefined;
  }

  protected override report({ kind, player, serverId, serverName }: RoleReport): void {
    // The time is in whole seconds, as a text: 1700000000999 milliseconds become '1700000000'.
    const role = {
      type: toReportType(kind),
      vip_level: player.vipLevel,
      role_id: int64ToText('role_id', player.playerId),
      role_level: player.level,
      role_name: player.nickname,
      server_id: String(serverId),
      sname: serverName,
      power: player.power,
      party_name: player.guildName || '',
      last_login_time: String(Math.floor(TimeUtil.LocalNow() / 1000)),
    };
    const { submitSignKey } = this.settings;
    // With an empty key `sign` is empty too, and the report goes out without the field
    // `channel_role_sign`. The signature is made from the same `role` object that is sent, so the
    // two can't disagree.
    const sign = submitSignKey && { channel_role_sign: this.makeSign(toSigned(role), submitSignKey) };
    this.flimSdk!.sdkRoleInfo({ ...role, ...(sign || {}) }, () => this.log('上报角色信息', kind));
  }

  /** Returns the MD5 digest of all values, in the order of the object. */
  makeSign(values: object, key: string): string {
    // For `{ a: 1, b: 2 }` and the key `k`, the digest is taken of `a=1&b=2&key=k`. Reordering or
    // renaming a property therefore changes the signature.
    const pairs = Object.entries(values).map(([name, value]) => `${name}=${value}`);
    return MD5Util.md5([...pairs, `key=${key}`].join('&'));
  }

  /**
   * Only asks the channel to log out and logs its answer. The switch to the login screen is in the
   * listener that `init` registers.
   */
  override loginOut(): void {
    this.flimSdk?.setFlimLogout(() => this.log('已登出'));
  }

  override exit(): void {
    this.loginOut();
  }
}

interface SignedRole {
  readonly server_id: string;
  readonly sname: string;
  readonly role_id: unknown;
  readonly role_name: string;
  readonly role_level: number;
  readonly vip_level: number;
  readonly power: number;
}

/**
 * Returns the values to sign under the names that go into the digest, which differ from those in
 * the report. Keep both the names and their order. The channel's id and name come from the stored
 * account and are empty texts if it has none.
 */
function toSigned(role: SignedRole): object {
  const account: MirraAccount | null | undefined = DI.ModelMgr.ModelAccount.getUserInfo();
  return {
    uid: account?.cuid ?? '',
    username: account?.cuname ?? '',
    serverId: role.server_id,
    serverName: role.sname,
    userRoleId: role.role_id,
    userRoleName: role.role_name,
    userRoleLevel: role.role_level,
    vipLevel: role.vip_level,
    gameRolePower: role.power,
  };
}

/**
 * Each edition replaces the default app id with its own. User types don't identify an edition:
 * `MirraH5` and `HalderZhiBoH5` share one, but use the app ids 305 and 313.
 */
export const adapters: Adapters = {
  MirraH5,
  ...editions(MirraH5, {
    PelkTamo2H5Sdk: { userType: SDK_TYPE.PELKTAMO2H5, appId: '782' },
    PelkTamo3H5Sdk: { userType: SDK_TYPE.PELKTAMO3H5, appId: '848' },
    PelkTamo4H5Sdk: { userType: SDK_TYPE.PELKTAMO4H5, appId: '882' },
    PelkTamo8H5Sdk: { userType: SDK_TYPE.PELKTAMO8H5, appId: '933' },
    HalderZhiBoH5: { userType: SDK_TYPE.HalderZhiBo, appId: '313' },
    ZKArdelH5SDK: { userType: SDK_TYPE.ZKArdel, appId: '500' },
    ZKLunetH5: { userType: SDK_TYPE.ZKLunetH5, appId: '637' },
    ZKCorivH5: { userType: SDK_TYPE.ZKCoriv, appId: '459' },
    ZKMAROOSLEh5: { userType: SDK_TYPE.ZKMAROOSLEh5, appId: '427' },
    ZKDunmarH5: { userType: SDK_TYPE.ZKXcxDunmar, appId: '456' },
    ZKBrevoH5SDK: { userType: SDK_TYPE.ZKBrevo, appId: '512' },
    ZKkolmH5: { userType: SDK_TYPE.KolmZK, appId: '451' },
  }),
};
