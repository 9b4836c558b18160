import { DI } from '#app/controller/di';
import type { UserInfo } from '#app/game/sdk/user-info';
import { CollectType } from '#app/game/start-up/collect-type';
import { ServerState } from '#app/game/start-up/server-record';
import { GameFile } from '#app/load-game';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { showFailure } from '#framework/show-failure';
import type { LayerLogin } from './login';

/**
 * Login flow: the first tap on the login button logs the account in, at the channel and at the center server. The next
 * one enters the chosen server.
 */
export class LoginFlow extends ScriptObject {
  /** Disables the guide: set by testers, and in builds without payments. */
  guideDebug = !DI.SDKMgr.getSDK().isCanPay();

  /** Pending login at the center server. */
  private verification: Promise<boolean> | undefined;

  constructor(private readonly screen: LayerLogin) {
    super();
    if (this.guideDebug) this.log('暂时不可支付! 忽略引导');
  }

  /**
   * Called when the login button is tapped, or automatically. With `firstOpen`, the player isn't asked to accept the
   * agreement.
   */
  async onLogin(reason?: 'onChangeAccount' | 'firstOpen'): Promise<void> {
    const { ModelLogin, ModelServer } = DI.ModelMgr;
    const isUpToDate = await DI.CtrlMgr.CtrlLoading.waitFor(ModelServer.requestServerListAfterFirstData());
    if (!this.screen.isValid) return;
    if (!isUpToDate) {
      FW.showTip(FW.G_W('网络不畅，请稍后再试'));
      return;
    }
    if (reason !== 'onChangeAccount' && this.creatRoleLimitation()) return;
    this.screen.updateServerInfo();
    if (ModelLogin.isShowLoginPrivacy()) return;
    if (!this.getAgreement()) {
      if (reason !== 'firstOpen') this.showAgreementTip();
      return;
    }
    const isPermitted = DI.SDKMgr.getSDK().afterAgreement();
    this.log('权限检测', isPermitted);
    if (!isPermitted) return;
    await this.showSdkLogin();
  }

  async showSdkLogin(): Promise<void> {
    const { ModelAccount, ModelServer } = DI.ModelMgr;
    const account = ModelAccount.getUserInfo();
    if (account) {
      if (ModelServer.tlRoleInfo) this.enterGame();
      else if (!this.verification) await this.doAfterSdkLogin(account);
      return;
    }
    ModelServer.tlRoleInfo = null;
    DI.submitCollect(CollectType.sdk_login);
    await DI.SDKMgr.getSDK().login((found, isClosed) => {
      if (this.screen.isValid) void this.doAfterSdkLogin(found, isClosed);
    });
  }

  /**
   * Continues after the channel's login.
   *
   * @param isClosed - whether the player cancelled the login
   */
  async doAfterSdkLogin(account: UserInfo | null, isClosed = false): Promise<void> {
    const { ModelAccount, ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
    this.log('--doAfterSdkLogin--', !!account);
    if (account) {
      ModelAccount.setUserInfo(account);
      DI.submitCollect(CollectType.sdk_login_ok);
    } else {
      showNoAccount(isClosed);
    }
    if (account && !ModelServer.tlRoleInfo) {
      await this.verify();
      DI.submitCollect(CollectType.sdk_loginInfo_ok);
    }
    if (!this.screen.isValid) return;
    this.screen.updateServerInfo();
    // Continue only after a successful login. Otherwise a failure would repeat forever.
    const goesOn = ModelPublicData.autoLogin && ModelLogin.firstLogin && account && ModelServer.tlRoleInfo;
    await (goesOn ? this.onLogin() : this.screen.showNotice(true));
  }

  /**
   * Logs an account in without entering the game.
   *
   * @param force - whether to log in at the channel even if there is an account
   */
  async sdkLogin(force = true): Promise<void> {
    const { ModelAccount, ModelServer } = DI.ModelMgr;
    let account = ModelAccount.getUserInfo();
    if (force || !account) {
      ModelServer.tlRoleInfo = null;
      let hasGivenUp = false;
      account = await DI.SDKMgr.getSDK().login((_account, isClosed = false) => {
        hasGivenUp = isClosed;
      });
      if (account) ModelAccount.setUserInfo(account);
      else showNoAccount(hasGivenUp);
    }
    if (account && !ModelServer.tlRoleInfo) await this.verify();
    if (this.screen.isValid) this.screen.updateServerInfo();
  }

  /** Logs in if necessary. Returns whether the account is logged in and its roles are known. */
  async isLoggedIn(): Promise<boolean> {
    const { ModelAccount, ModelServer } = DI.ModelMgr;
    const isKnown = () => !!ModelAccount.getUserInfo() && !!ModelServer.tlRoleInfo;
    if (!isKnown()) await this.sdkLogin(false);
    return isKnown();
  }

  /** Enters the chosen server, or shows why that isn't possible. */
  enterGame(): void {
    DI.ModelMgr.ModelLogin.firstLogin = false;
    const refusal = findRefusal();
    if (refusal) {
      FW.showTip(refusal);
      // The server may be down for an update, or this client may be too old.
      void DI.GameStateMgr.restartIfOutdated();
      this.screen.showAutoLogin(false);
    } else if (this.screen.isValid && this.screen.proxy.isLoad) {
      const { CtrlGuide, CtrlTip } = DI.CtrlMgr;
      CtrlGuide.debugGuide = !this.guideDebug && !CtrlTip.hasSetKeyEvent('Alt');
      // After a double tap, the second call finds the screen closed.
      void DI.GameStateMgr.swtichToRunning();
    }
  }

  /** Returns whether the chosen server accepts no new roles, and shows a tip by default. */
  creatRoleLimitation(showTip = true): boolean {
    const { ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
    const { serverInfo } = ModelServer;
    if (!serverInfo || ModelLogin.isCanCreateRole(serverInfo) || ModelPublicData.checkWhiteUser()) {
      return false;
    }
    if (showTip) FW.showTip(FW.G_W('当前服务器爆满，请前往新服'));
    return true;
  }

  getAgreement(): boolean {
    const { ModelLogin, ModelPublicData } = DI.ModelMgr;
    return ModelPublicData.autoLogin || ModelLogin.getTgAgreement(ModelPublicData.getChannelCode());
  }

  showAgreementTip(): void {
    FW.showTip(FW.G_W('请先阅读并同意用户协议和隐私政策'));
  }

  /** Logs the account in at the center server. Parallel calls share one request. */
  private verify(): Promise<boolean> {
    if (!this.verification) {
      // The game's code may still be loading.
      FW.showLoading('sdkCheck');
      this.verification = this.loginAtCenter().finally(() => {
        FW.removeLoading('sdkCheck');
        this.verification = undefined;
      });
    }
    return this.verification;
  }

  private async loginAtCenter(): Promise<boolean> {
    const { ModelAccount, ModelPublicData } = DI.ModelMgr;
    if (!(await GameFile.load())) {
      ModelAccount.setUserInfo(null);
      await showFailure('加载失败，请检查网络后重试');
      return false;
    }
    const isLoggedIn = await ModelPublicData.getDataAfterLogin();
    if (!isLoggedIn) {
      this.log('登录账号后,获取后台数据失败');
      ModelAccount.setUserInfo(null);
      FW.showTip(FW.G_W('登录数据异常'));
    }
    if (!this.screen.isValid) return isLoggedIn;
    if (isLoggedIn) this.screen.checkWhiteUser();
    else this.screen.showAutoLogin(false);
    return isLoggedIn;
  }
}

/** @param isClosed - whether the player cancelled the login */
function showNoAccount(isClosed: boolean): void {
  FW.showTip(isClosed ? FW.G_W('请登录账号') : FW.G_W('登录账号失败'));
}

/** Returns why the player can't enter the chosen server, or `undefined` if he can. */
function findRefusal(): string | undefined {
  const { ModelAccount, ModelPublicData, ModelServer } = DI.ModelMgr;
  const server = ModelServer.serverInfo;
  if (ModelAccount.getUserInfo()?.banned) return FW.G_W('账号被封禁了');
  if (!server) return FW.G_W('请选择服务器');
  if (ModelPublicData.checkWhiteUser()) return undefined;
  if (server.state === ServerState.Maintenance) return FW.G_W('维护中,请稍候!');
  const isNewHere = !ModelServer.getRoleInfoByServerId(server.id);
  return server.state === ServerState.Full && isNewHere
    ? FW.G_W('服务器太火爆了,请选择其他服务器!')
    : undefined;
}
