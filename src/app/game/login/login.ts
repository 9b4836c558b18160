/*
 * Runs the login screen: it shows the chosen server, the build and the notices, and hands taps to
 * the login flow, which calls back to refresh the display. Opening the screen wires the buttons
 * first, then starts preloading the home view, and finally ends the loading screen. A login can
 * start by a tap, after a short delay, or at once for automatic logins. Static flags outlive the
 * screen and keep these starts from repeating. Requests may be answered after the screen has
 * closed, so validity is checked before the UI is touched.
 */
import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SDK_TYPE } from '#app/game/sdk/sdk-type';
import { CollectType } from '#app/game/start-up/collect-type';
import { ServerState } from '#app/game/start-up/server-record';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { settings } from '#app/utils/settings';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { ProtoHttp } from '#framework/net/proto-http';
import { StringUtil } from '#framework/string-util';
import { findNativeShell } from '#platform/host/native-shell';
import { openPage } from '#platform/host/open-page';
import { Toggle } from '#platform/ui/toggle';
import { fetchCity } from './fetch-city';
import { showLoginBackground } from './login-background';
import { LoginFlow } from './login-flow';
import { LoginNotice, NoticeType, type TableNotice } from './login-notice';
import { LoginServerNotice } from './login-server-notice';
import { publishingPage } from './publishing-page';
import { Server } from './server';
import { TesterTaps } from './tester-taps';
import { UpdateProxy } from './update-proxy';

/** Milliseconds before the automatic login, and between two updates of the server list. */
const startDelay = 200;
const refreshTime = 8000;

/** Storage key of the last notice that the player has read. */
const readNoticeKey = 'readNotice';

/** Channels whose players accept the agreement before the game opens. */
const agreedChannels = [SDK_TYPE.Weixin, SDK_TYPE.QuorinH5];

/** Login screen. */
export class Login extends GameSceneProxy {
  override getUIClass = () => LayerLogin;
  override getUrl = () => 'ui://登录/组件_登录_主界面';
}

export class LayerLogin extends GameScene<Login> {
  /** Whether the login starts automatically when the screen opens. */
  static FirstOpen = true;
  /** True until the screen has been opened once. The server list is still fresh then. */
  static runOnce = true;

  /**
   * Created together with the fields, before `init` runs, so the flow's constructor may store the
   * screen but not use its UI.
   */
  readonly flow = new LoginFlow(this);
  private testers: TesterTaps | undefined;

  override init(): void {
    // The message types are registered at login, as they are part of the game's code.
    FW.ProtoHttp = new ProtoHttp();
    const isHotUpdateNeeded = HotUpdateMgr.inst().isNeedHotUpdate();
    this.replaceLoadingScreen();
    this.showBuild();
    this.testers = new TesterTaps(this);
    this.updateServerInfo();
    this.wireButtons();
    this.wireAgreement();
    this.com.setSelectedPage('状态', isHotUpdateNeeded ? '更新' : '登录');
    // While an update is needed, the login button gets no handler and no delayed login is
    // scheduled.
    if (isHotUpdateNeeded) this.proxy.addPanel(UpdateProxy);
    else this.enableLogin();
    this.toolSet.addTimer(refreshTime, this.requestServerList, this);
    // The SDK keeps this callback and may call it after the screen has closed, hence the check.
    DI.SDKMgr.getSDK().setLoginCallBack(account => {
      this.log('login callback');
      if (this.isValid) void this.flow.doAfterSdkLogin(account);
    });
    if (!LayerLogin.runOnce) void this.requestServerList();
    LayerLogin.runOnce = false;
    const { ModelLogin, ModelPublicData } = DI.ModelMgr;
    // Entering a server clears `firstLogin`, so a player who comes back to this screen isn't
    // logged in automatically again.
    const isAuto = ModelPublicData.autoLogin && ModelLogin.firstLogin;
    this.showAutoLogin(isAuto);
    if (!isAuto) return;
    // Prevents a second automatic login.
    LayerLogin.FirstOpen = false;
    void this.flow.onLogin();
  }

  override enter(): void {
    DI.submitCollect(CollectType.end_open_login_view);
    this.listen(DI.DIEvent, DIEventType.CmdUserLoginReqMsg, this.updateServerInfo);
    // Preloading limits parallel downloads. The returned function lifts that limit when the screen
    // closes, as the player is then waiting for the files.
    this.onClose(fetchCity());
  }

  /** The screen is visible from now on. */
  override playOpenEffect(): void {
    DI.CtrlMgr.CtrlLoading.endFirstLoading();
  }

  override becomeTop(): void {
    // The player may have chosen another server in a panel that covered this screen.
    this.updateServerInfo();
  }

  // ---- Display

  /** Replaces the loading screen. */
  private replaceLoadingScreen(): void {
    const { isMiniGameWeiXin, isMiniMeiTuan, isNative, isAndroid } = EngineMain;
    // On these platforms the delayed login may start at every opening, not just the first. This
    // has to come before the automatic login in `init`, which clears the flag again.
    if (isMiniGameWeiXin || isMiniMeiTuan) LayerLogin.FirstOpen = true;
    showLoginBackground(this.com);
    EngineMain.saveLocalStorage('notfirstLoading', true);
    if (isNative && isAndroid) findNativeShell()?.callStatic('AppActivity', 'hideSplash', '()V');
    if (isNative) DI.CtrlMgr.CtrlAudio.playLoginBgm();
  }

  private showBuild(): void {
    const { com } = this;
    const { serverBackstageData, vestPage } = DI.ModelMgr.ModelPublicData;
    com.tm('textVersion').text = this.getShowVersonStr();
    com.tm('textChannel').text = serverBackstageData.getChannelCode() ?? '';
    com.setSelectedPage('马甲包', vestPage);
    com.setSelectedPage('白名单用户', '是');
    com.setSelectedPage('app类型', EngineMain.isNative ? 'app包' : '其它');
    this.updateVersionKey();
  }

  getShowVersonStr(): string {
    const { versionData, serverBackstageData } = DI.ModelMgr.ModelPublicData;
    // For example, version 1.2 with code 34 and version name `test` gives `1.2,34_test`.
    return `${versionData.version},${versionData.versionCode}_${serverBackstageData.getVersionName()}`;
  }

  updateVersionKey(): void {
    const { versionData } = DI.ModelMgr.ModelPublicData;
    this.com.tm('lb_app_info').text = versionData.appCode;
    this.com.tm('btn_appCode').visible = !!versionData.appCode;
    // Without a matching page, the component keeps the one it has.
    const page = publishingPage(versionData);
    if (page) this.com.setSelectedPage('出版信息', page);
  }

  /** Shows the chosen server and its load. */
  updateServerInfo(): void {
    // Timers, events and answered requests call this, too, possibly after the screen has closed.
    if (!this.isValid) return;
    const { tlServerListToGroup, serverInfo } = DI.ModelMgr.ModelServer;
    if (!serverInfo) {
      this.error('updateServerInfo serverInfo null');
      return;
    }
    const button = this.com.tm('btn_server');
    button.tm('文本_名字').text = serverInfo.name;
    // A server in group 12 is shown as `12区 `.
    button.tm('文本_区服').text = StringUtil.format(FW.G_W('{0}区 '), tlServerListToGroup.get(serverInfo.id));
    // A server that takes no new roles from this player is shown as full, whatever its own state
    // says. Passing `false` suppresses the tip, which would otherwise pop up at every refresh.
    const isFull = this.flow.creatRoleLimitation(false);
    button.setSelectedPage('状态', isFull ? ServerState.Full : serverInfo.state);
  }

  /** Shows or hides the page for automatic logins. */
  showAutoLogin(isAuto: boolean): void {
    if (this.isValid) this.com.setSelectedPage('自动协议', isAuto);
  }

  /** Updates the testers' buttons after a login. */
  checkWhiteUser(): void {
    const { ModelPublicData } = DI.ModelMgr;
    const isTester = ModelPublicData.checkWhiteUser();
    this.log(
      '该ip在白名单内吗 可以提前更新下一版本吗',
      isTester,
      ModelPublicData.checkWhiteUserAndNextUpdate(),
    );
    // The flow can call this only through the screen, and the testers' buttons exist only once
    // `init` has created them.
    this.testers?.updateWhiteUserState();
  }

  async requestServerList(): Promise<void> {
    await DI.ModelMgr.ModelServer.requestServerListAfterFirstData();
    this.updateServerInfo();
  }

  // ---- Buttons

  private wireButtons(): void {
    const { com } = this;
    const { isNative, isMiniGameDouyin, isMiniGameWeiXin, isMiniMeiTuan } = EngineMain;
    const { hideExtra } = DI.ModelMgr.ModelPublicData.serverBackstageData;
    const keepsAccount = isMiniGameDouyin || isMiniGameWeiXin || isMiniMeiTuan;
    com.tm('btn_notice').setClick(() => this.showNotice());
    com.tm('btn_notice').visible = !!DI.ModelMgr.ModelPublicData.getNoticeUrl();
    com.tm('btn_change').setClick(this.onChangeAccount, this);
    // Hidden if the backstage data asks for it, or on the three mini-game platforms above.
    com.tm('btn_change').visible = !hideExtra && !keepsAccount;
    com.tm('btn_server').setClick(this.clickServer, this);
    com.tm('btn_age').setClick(this.clickAge, this);
    com.tm('按钮_更新中').setClick(() => FW.showTip(FW.G_W('检查更新中,请稍候!')));
    com.tm('btn_appCode').setClick(() => openPage(settings.appFilingUrl));
    if (isNative) com.tm('btn_fix').setClick(this.onClickFix, this);
  }

  private wireAgreement(): void {
    const { com } = this;
    com.tm('按钮_用户协议').setClick(() => this.readAgreement(NoticeType.userAgreement));
    com.tm('按钮_隐私协议').setClick(() => this.readAgreement(NoticeType.privacyPolicy));
    const toggle = com.tm('tg_agreement', Toggle);
    // Also selected for automatic logins, which count as agreed even if nothing has been saved.
    toggle.selected = this.flow.getAgreement();
    // Passes no argument, so that the state set by the tap is kept and saved.
    toggle.setClick(() => this.onClickAgreement());
    const isAgreed = agreedChannels.includes(DI.SDKMgr.getSDK().getUserType());
    // Goes through the same handler as a tap, so the agreement is also reported to the SDK and
    // saved.
    if (isAgreed && !toggle.selected) this.onClickAgreement(true);
  }

  /** Enables the login button. The first time, the login also starts automatically after a short delay. */
  private enableLogin(): void {
    this.com.tm('btn_login').setClick(() => {
      // Cancels the delayed login: after a tap at 100 ms, the timer at 200 ms finds the flag
      // cleared and does nothing.
      LayerLogin.FirstOpen = false;
      return this.flow.onLogin();
    });
    const begin = () => {
      if (!LayerLogin.FirstOpen) return;
      LayerLogin.FirstOpen = false;
      // With this reason, the flow stops silently if the agreement hasn't been accepted, instead
      // of showing a tip that the player didn't cause.
      void this.flow.onLogin('firstOpen');
    };
    this.toolSet.addDelay(startDelay, begin, this);
  }

  /** @param isAgreed - sets the toggle if the player hasn't tapped it */
  onClickAgreement(isAgreed?: boolean): void {
    const { ModelLogin, ModelPublicData } = DI.ModelMgr;
    const toggle = this.com.tm('tg_agreement', Toggle);
    if (isAgreed !== undefined) toggle.selected = isAgreed;
    if (toggle.selected) DI.SDKMgr.getSDK().afterAgreement();
    // Saved per channel, and also when the toggle is cleared, so that a withdrawn agreement
    // doesn't come back at the next opening.
    ModelLogin.saveTgAgreement(toggle.selected, ModelPublicData.getChannelCode());
  }

  private readAgreement(type: TableNotice): void {
    this.proxy.addPanel(LoginNotice, { type });
  }

  private clickAge(): void {
    if (DI.SDKMgr.getSDK().isCanPay()) this.readAgreement(NoticeType.age);
  }

  /** Shows the current notice. With `onlyNew`, only if the player hasn't read it yet. */
  async showNotice(onlyNew = false): Promise<void> {
    const notices = await DI.CtrlMgr.CtrlLoading.waitFor(DI.ModelMgr.ModelPublicData.getGameNotice());
    if (!this.isValid) return;
    const [notice] = notices ?? [];
    if (!notice && !onlyNew) FW.showTip(FW.G_W('暂时看不到公告，请稍后再试'));
    if (!notice) return;
    // The whole notice serves as its identity: if the publisher changes a single character, it
    // counts as unread again.
    const text = JSON.stringify(notice);
    if (onlyNew && EngineMain.readLocalStorage(readNoticeKey) === text) return;
    // Also saved when the player opened the notice by button, so it won't pop up by itself after
    // the next login.
    EngineMain.saveLocalStorage(readNoticeKey, text);
    this.proxy.addPanel(LoginServerNotice, { type: 0, noticeList: notice });
  }

  /** Opens the server list. Requires a login, as the list shows the account's roles. */
  private async clickServer(): Promise<void> {
    if (!this.flow.getAgreement()) {
      this.flow.showAgreementTip();
      return;
    }
    DI.submitCollect(CollectType.click_choose_server_list);
    // Logging in can take a while, so the screen is checked again before the panel is added. After
    // a failed login the list stays closed.
    if ((await this.flow.isLoggedIn()) && this.isValid) this.proxy.addPanel(Server);
  }

  private onChangeAccount(): void {
    void DI.GameStateMgr.switchToLoginByMyself();
    // With this reason, the flow skips the check for servers that take no new roles, so a full
    // server doesn't block the change of account.
    void this.flow.onLogin('onChangeAccount');
  }

  private onClickFix(): void {
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: FW.G_W('确定要进行资源修复, 修复后将清理缓存并重启'),
      isDouble: true,
      // Runs only after the player has confirmed, because the repair clears the cache and restarts
      // the game.
      rightCallback: () => HotUpdateMgr.inst().removeStorage(true),
    });
  }
}
