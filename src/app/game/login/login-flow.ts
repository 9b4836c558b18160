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
 * The road from the login screen into the game. The first press of its button logs an account in, at the channel and at
 * the center server; the next one enters the chosen server.
 */
export class LoginFlow extends ScriptObject {
  /** Set where the guide stays away: from testers who want that, and from builds that take no payments. */
  guideDebug = !DI.SDKMgr.getSDK().isCanPay();

  /** The center login that is under way. */
  private verification: Promise<boolean> | undefined;

  constructor(private readonly screen: LayerLogin) {
    super();
    if (this.guideDebug) this.log('暂时不可支付! 忽略引导');
  }

  /** The login button was pressed, or the road begins by itself: for `firstOpen`, players are not asked to agree. */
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
   * Goes on with what the channel has answered.
   *
   * @param isClosed - whether the player himself gave up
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
    // Only an account that is logged in leads on: a failure would repeat itself for ever.
    const goesOn = ModelPublicData.autoLogin && ModelLogin.firstLogin && account && ModelServer.tlRoleInfo;
    await (goesOn ? this.onLogin() : this.screen.showNotice(true));
  }

  /**
   * Logs an account in without entering the game.
   *
   * @param force - whether to ask the channel even when there is an account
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

  /** Gives whether the account has logged in and its roles are known. */
  async isLoggedIn(): Promise<boolean> {
    const { ModelAccount, ModelServer } = DI.ModelMgr;
    const isKnown = () => !!ModelAccount.getUserInfo() && !!ModelServer.tlRoleInfo;
    if (!isKnown()) await this.sdkLogin(false);
    return isKnown();
  }

  /** Enters the chosen server, unless something speaks against it. */
  enterGame(): void {
    DI.ModelMgr.ModelLogin.firstLogin = false;
    const refusal = findRefusal();
    if (refusal) {
      FW.showTip(refusal);
      // Servers are closed for an update, and to clients that are too old.
      void DI.GameStateMgr.restartIfOutdated();
      this.screen.showAutoLogin(false);
    } else if (this.screen.isValid && this.screen.proxy.isLoad) {
      const { CtrlGuide, CtrlTip } = DI.CtrlMgr;
      CtrlGuide.debugGuide = !this.guideDebug && !CtrlTip.hasSetKeyEvent('Alt');
      // Of two quick taps only the first finds the screen still open.
      void DI.GameStateMgr.swtichToRunning();
    }
  }

  /** Whether the chosen server takes no new roles. The player is told, unless he only looks. */
  creatRoleLimitation(showTip = true): boolean {
    const { ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
    const { serverInfo } = ModelServer;
    if (!serverInfo || ModelLogin.isCanCreateRole(serverInfo) || ModelPublicData.checkWhiteUser()) {
      return false;
    }
    if (showTip) FW.showTip(FW.G_W('当前服务器爆满，请前往新服'));
    return true;
  }

  /** Whether the player has accepted the agreement. */
  getAgreement(): boolean {
    const { ModelLogin, ModelPublicData } = DI.ModelMgr;
    return ModelPublicData.autoLogin || ModelLogin.getTgAgreement(ModelPublicData.getChannelCode());
  }

  showAgreementTip(): void {
    FW.showTip(FW.G_W('请先阅读并同意用户协议和隐私政策'));
  }

  /** Makes a game account of the channel's. Whoever asks meanwhile gets the same answer. */
  private verify(): Promise<boolean> {
    if (!this.verification) {
      // The game's file may still be on its way.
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

/** @param isClosed - whether the player himself gave up */
function showNoAccount(isClosed: boolean): void {
  FW.showTip(isClosed ? FW.G_W('请登录账号') : FW.G_W('登录账号失败'));
}

/** Why the player can't enter the chosen server; nothing when he can. */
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
