/*
 * Connects the publisher's web editions to an aggregator's script and adds a text check for one
 * channel. init loads the script and a separate module with the MD5 function, then starts the
 * aggregator and registers listeners that clear the account. logIn stores no user here: payments,
 * reports and the text check read the account from the game's model, so they depend on a finished
 * login. The channel id found at login decides whether text is checked at all.
 */
import { DI } from '#app/controller/di';
import type { CmdPlayerVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { ENModuleName } from '#main/en-module-name';
import { ModuleMgr } from '#main/module-mgr';
import { ask, loginTimeout, noTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { genderWord } from '../hosts/gender-word';
import { findQuickSDK, type QuickLogin, type QuickSDK, toQuickRole, toQuickText } from '../hosts/quick-sdk';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface Settings {
  productCode: string;
  productKey: string;
  /** Address of the text check, and the key that signs its requests. */
  textCheckUrl: string;
  secret: string;
}

/** The only one of the aggregator's channels that requires a text check. */
const checkedChannel = '4210';

/** Adapter for the publisher's own web editions, which use an aggregator. */
export class VeskoH5SDK extends ChannelSDK<Settings> {
  protected override readonly defaults: Settings = {
    productCode: '',
    productKey: '',
    textCheckUrl: '',
    secret: '',
  };
  protected override readonly paymentTip = '';
  private quickSDK: QuickSDK | undefined;
  private md5: ((text: string) => string) | undefined;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.VeskoH5SDK;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    if (await this.loadScripts()) this.quickSDK = findQuickSDK();
    // The MD5 function is a global that is read right after this module has loaded, so the two
    // steps can't be swapped. The text check needs it to sign its requests.
    await ModuleMgr.inst.loadModule(ENModuleName.tm.VeskoH5);
    this.md5 = (globalThis as { VeskoH5Md5?: (text: string) => string }).VeskoH5Md5;
    this.initQuickSDK();
    // Shared by both notifications. The account is cleared first, so the login screen doesn't open
    // with the old one still stored.
    const forgetAccount = () => {
      DI.ModelMgr.ModelAccount.setUserInfo(null);
      void DI.GameStateMgr.switchToLogin();
    };
    this.quickSDK?.setSwitchAccountNotification?.(forgetAccount);
    this.quickSDK?.setLogoutNotification(forgetAccount);
  }

  /** Doesn't wait for the aggregator's initialization. */
  private initQuickSDK(): void {
    const { productCode, productKey } = this.settings;
    this.quickSDK?.init(productCode, productKey, false, () => this.log('初始化结束'));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const quickSDK = this.quickSDK!;
    const login = await ask<QuickLogin>(answer => quickSDK.login(answer), loginTimeout);
    if (!login.status || !login.data) {
      // Starts the aggregator again after a refused login, without waiting, and still rejects this
      // attempt. The player's next attempt can then meet a fresh initialization.
      this.initQuickSDK();
      throw new Error(login.message);
    }
    const { uid, username: name, token, channelId, time } = login.data;
    // The script may translate the channel id. If it lacks the function or returns nothing usable,
    // the original id stays. allowsText later compares this value with checkedChannel.
    const channel = quickSDK.getExtrasConfig?.(channelId) || channelId;
    const account = { openId: String(uid), uid, name, token, channelId: channel };
    return { ...account, timeStamp: time, creatTime: time };
  }

  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<boolean> {
    // Paying requires a stored account, as the destructuring would throw on null.
    const { uid, name } = DI.ModelMgr.ModelAccount.getUserInfo()!;
    // The amount is the plain price as text, so a price of 30 is sent as "30" and not as 3000.
    const request = toQuickText({
      cpOrderNo: order.orderid,
      serverId: order.serverid,
      userServer: order.serverName,
      userRoleId: order.playerId,
      userRoleName: player.nickname,
      userLevel: player.level,
      amount: String(order.price),
      goodsId: order.linkId,
      subject: order.name,
      desc: order.name,
      count: 1,
      quantifier: '个',
      extra: order.payExtra,
      productCode: this.settings.productCode,
      uid: String(uid),
      username: name,
      callbackUrl: '',
      extrasParams: '',
    });
    const answer = await ask<{ status?: boolean } | undefined>(
      done => this.quickSDK!.pay(request, done),
      noTimeout,
    );
    // Only a truthy status counts as paid. An answer without any content gives false instead of an
    // error.
    return !!answer?.status;
  }

  protected override report(role: RoleReport): void {
    const { uid, name } = DI.ModelMgr.ModelAccount.getUserInfo() ?? {};
    // The record needs both id and name, so a report without them is dropped silently.
    if (!uid || !name) return;
    // The fields from toQuickRole come last and would replace any of the same name above them.
    const record = {
      isCreateRole: role.kind === SendInfoType.createRole,
      uid: String(uid),
      username: name,
      ...toQuickRole(role, { gameRoleGender: genderWord(role.player), partyRoleId: -1, professionId: '' }),
    };
    this.quickSDK!.uploadGameRoleInfo(toQuickText(record), () => this.log('上报角色信息', role.kind));
  }

  protected override async allowsText(text: string): Promise<boolean> {
    const { textCheckUrl, secret } = this.settings;
    const account = DI.ModelMgr.ModelAccount.getUserInfo();
    // The id is compared as text, so the number 4210 matches as well. Without an account the
    // comparison fails, and the text passes without a request.
    if (!textCheckUrl || String(account?.channelId) !== checkedChannel) return true;
    // The signature is the MD5 of the key followed directly by the text. It must be made from
    // exactly the text in toCheck, so any change to the text has to happen before this line.
    const question = { toCheck: text, app: 'tmwH5', byPinyin: true, sig: this.get_md5_hexMD5(secret + text) };
    const found = await FW.Http.get<unknown>(`${textCheckUrl}/test/matchService.do`, question);
    // No answer is an error and not a pass, unlike an empty answer.
    if (found === undefined) throw new Error('The text check does not answer');
    // The service answers with an object of matches. {} or null means none, so the text is
    // allowed, while { word: 1 } has one key and is refused. An answer that isn't an object is
    // allowed too.
    return typeof found !== 'object' || !Object.keys(found ?? {}).length;
  }

  get_md5_hexMD5(text: string): string {
    // Works only after init has stored the function.
    return this.md5!(text);
  }

  override verification(): void {
    // Asks the script for its value but ignores the answer.
    this.quickSDK?.getExtendsVal('', () => {});
  }

  override loginOut(): void {
    // Only logs the answer. Clearing the account and changing the screen is left to the logout
    // listener from init.
    this.quickSDK?.logout(() => this.log('已登出'));
  }

  override exit(): void {
    this.loginOut();
  }
}

/**
 * The editions share all of the class's behaviour and are listed with their own user types.
 */
export const adapters: Adapters = {
  VeskoH5SDK,
  ...editions(VeskoH5SDK, {
    Tmw4399: { userType: SDK_TYPE.Tmw4399 },
    Tmwh5SDK: { userType: SDK_TYPE.Tmwh5 },
    veskoGFh5SDK: { userType: SDK_TYPE.VeskoGfH5 },
  }),
};
