/*
 * Connects the game to an aggregator's web script for login, payment and role reports. init loads
 * the script, initializes it and registers the logout listeners, and logIn repeats the
 * initialization if it hasn't succeeded yet. A login stores the aggregator's user, which later
 * payments and reports copy into their requests. Logouts from the script or from the game end in
 * doLogout, which clears the account and opens the login screen.
 */
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ask, loginTimeout } from '../ask';
import { ChannelSDK, type LoginOutcome, type RoleReport } from '../channel-sdk';
import { type Adapters, editions } from '../editions';
import { findQuickSDK, type QuickLogin, type QuickSDK, toQuickRole, toQuickText } from '../hosts/quick-sdk';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/**
 * Kinds without an entry here aren't sent, because report stops when it finds no action.
 */
const actions: Readonly<Partial<Record<SendInfoType, string>>> = {
  [SendInfoType.EnterServer]: 'enter_game',
  [SendInfoType.createRole]: 'create_role',
  [SendInfoType.update]: 'up_level',
};

/** Adapter for web pages of an aggregator that serves many channels. */
export class QuickH5 extends ChannelSDK<{ productCode: string; productKey: string; callbackUrl: string }> {
  protected override readonly defaults = { productCode: '', productKey: '', callbackUrl: '' };
  private quickSDK: QuickSDK | undefined;
  /**
   * Becomes true only in the callback of the script's init and is never reset. logIn relies on it.
   */
  private isInitOK = false;
  /** The aggregator's user. Kept after the game has cleared the account. */
  private user = { uid: '', username: '' };

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.QuickROVA1H5;
  }

  override async init(): Promise<void> {
    // The script's object can be looked up only after the scripts have loaded. If they don't load,
    // quickSDK stays undefined and the optional calls below do nothing.
    if (await this.loadScripts()) this.quickSDK = findQuickSDK();
    await this.initQuickSDK();
    this.quickSDK?.setLogoutNotification(() => this.doLogout());
    this.quickSDK?.setSwitchAccountNotification?.(() => this.doLogout());
  }

  private async initQuickSDK(): Promise<void> {
    const { quickSDK } = this;
    if (!quickSDK) return;
    const { productCode, productKey } = this.settings;
    // Sets the flag before it settles the question, so the code after the await already sees it. A
    // late answer still sets the flag, which lets a later login go ahead.
    const onReady = (done: () => void) => () => {
      this.isInitOK = true;
      done();
    };
    // A failure is logged and not passed on. init can then still register its listeners, and logIn
    // decides by isInitOK.
    await ask(done => quickSDK.init(productCode, productKey, false, onReady(done))).catch(error =>
      this.error('初始化失败', error),
    );
  }

  private doLogout(): void {
    DI.ModelMgr.ModelAccount.setUserInfo(null);
    void DI.GameStateMgr.switchToLogin();
  }

  protected override async logIn(): Promise<LoginOutcome> {
    // Gives a failed initialization one more chance for each login attempt. If that fails too, the
    // login ends without an account, and the player is told unless the scripts are lacking.
    if (!this.isInitOK) await this.initQuickSDK();
    if (!this.isInitOK) {
      if (!this.lacksScripts) this.showNotReady();
      return undefined;
    }
    // The object must exist here, because isInitOK can only become true through a call to its
    // init.
    const { status, data } = await ask<QuickLogin>(answer => this.quickSDK!.login(answer), loginTimeout);
    if (!status || !data) throw new Error(data?.message);
    const { token, username, channelId = '' } = data;
    // The id may arrive as a number, but the account and the stored user both need it as text.
    const uid = String(data.uid);
    this.user = { uid, username };
    const now = TimeUtil.now();
    const account = { openId: uid, uid, name: username, token, channelId };
    return { ...account, timeStamp: now, creatTime: now };
  }

  /** The channel doesn't report the result. Only the game server knows it. */
  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<undefined> {
    const { productCode, callbackUrl } = this.settings;
    // Spreading the user adds uid and username from the last login. The amount is the plain price
    // as text, not multiplied by 100: a price of 30 is sent as "30".
    const request = {
      productCode,
      ...this.user,
      userRoleId: order.playerId,
      userRoleName: player.nickname,
      serverId: order.serverid,
      userServer: order.serverName,
      userLevel: player.level,
      cpOrderNo: order.orderid,
      amount: String(order.price),
      subject: order.name,
      desc: order.name,
      callbackUrl,
      extrasParams: '',
      goodsId: order.linkId,
      count: 1,
      quantifier: '个',
    };
    this.quickSDK!.pay(toQuickText(request), () => this.log('支付结束', order.orderid));
  }

  protected override report(role: RoleReport): void {
    const action = actions[role.kind];
    // Reports are optional, so an unknown kind or a lacking script only causes a warning.
    if (!action || !this.quickSDK) {
      this.warn('不上报角色信息', role.kind);
      return;
    }
    const { gender, registerTime } = role.player;
    // Any gender other than FEMALE is reported as male.
    const gameRoleGender = gender === CmdGenderEnum.FEMALE ? '女' : '男';
    const record = {
      action,
      isCreateRole: role.kind === SendInfoType.createRole,
      roleCreateTime: registerTime,
      ...this.user,
      ...toQuickRole(role, { gameRoleGender, partyRoleId: 1, professionId: '1' }),
    };
    this.quickSDK.uploadGameRoleInfo(toQuickText(record), () => this.log('上报角色信息', action));
  }

  /** Ignores the answer if the player has started another login in the meantime. */
  override loginOut(): void {
    // Remembers the value at the time of the call. If logins is 2 now and 3 when the answer comes,
    // doLogout is skipped and the newer login keeps its account.
    const { logins } = this;
    this.quickSDK?.logout(() => {
      if (logins === this.logins) this.doLogout();
    });
  }

  override exit(): void {
    this.loginOut();
  }
}

export const adapters: Adapters = {
  QuickH5,
  ...editions(QuickH5, {
    QuickROVA1H5Sdk: { userType: SDK_TYPE.QuickROVA1H5 },
    QuickROVA2H5Sdk: { userType: SDK_TYPE.QuickROVA2H5 },
    QuickROVA3H5Sdk: { userType: SDK_TYPE.QuickROVA3H5 },
    QuickROVA4H5Sdk: { userType: SDK_TYPE.QuickROVA4H5 },
    QuickROVA5H5Sdk: { userType: SDK_TYPE.QuickROVA5H5 },
  }),
};
