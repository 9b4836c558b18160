import { DI } from '#app/controller/di';
import { showLoginBackground } from '#app/game/login/login-background';
import { CallAndroid } from '#app/game/sdk/hosts/call-android';
import { CallIOS } from '#app/game/sdk/hosts/call-ios';
import { askToRestartWhenReplaced } from '#app/host/ask-to-restart';
import { followBackButton } from '#app/host/back-button';
import { followHostVisibility } from '#app/host/host-visibility';
import { reportNativeErrors } from '#app/host/native-error-report';
import { findNotchHeight, storedNotchHeight } from '#app/host/notch-height';
import { readHostFacts } from '#app/host/read-host-facts';
import { EngineMain } from '#engine/engine-main';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { FrameworkInit } from '#framework/ui/framework-init';
import { UIOrder } from '#framework/ui/ui-order';
import type { AppMain } from '#main/app-main';
import { findNativeShell } from '#platform/host/native-shell';
import { system } from '#platform/host/system';
import { loadGameFonts } from '#platform/look/load-fonts';
import { frameLoop } from '#platform/stage/frame-loop';
import { Button } from '#platform/ui/button';
import { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import { loadPackage } from './load-package';

/** Native phones with a higher status bar than `min` get a notch of that height, up to `max`. In UI units. */
const barHeights = { min: 44, max: 60 };

/**
 * The application: starts everything between the first loading screen and the login.
 *
 * ```ts
 * const app = new App(manifestUrl);
 * app.mainCom = startComponent;
 * app.start();
 * ```
 */
export class App {
  static readonly __cname = 'App';

  static readonly loadPackage = loadPackage;

  mainCom: AppMain | undefined;

  constructor(manifestUrl: string) {
    DI.manifestUrl = manifestUrl;
  }

  /** Receives a message of the native shell, as JSON. It may hold a login token, so its text is never logged. */
  static beCallByNativeWithInfo(text: string): void {
    console.log('App beCallByNativeWithInfo');
    DI.SDKMgr.beCallByNativeWithInfo(text);
  }

  /** Resolves when the login opens, or early if the client can't start. The player has then been shown the reason. */
  async start(): Promise<void> {
    const { engineName, engineVersion, os, platform, language } = system;
    console.log(engineName, engineVersion, os, platform, language);
    frameLoop.rate = EngineMain.getFPSFrameRate();
    readHostFacts(DI.appCustomInfo);
    if (EngineMain.isNative) (EngineMain.isIOS ? CallIOS : CallAndroid).getInatance().init();
    this.followScreen();
    DI.mainCom = this.mainCom;
    DI.init();
    console.log('DI.init');
    if (!(await this.loadStartData())) return;
    DI.submitCollect('start_check_res_version');
    DI.submitCollect('end_check_res_version');
    await this.loadFramework();
    await this.loadCommonUI();
    this.connectFramework();
    await this.createSDK();
    if (!(await this.isUpToDate())) return;
    followHostVisibility();
    followBackButton();
    DI.submitCollect('start_game');
    await DI.GameStateMgr.startup();
  }

  /** Fits the UI to the visible part of the display, also after a resize. */
  private followScreen(): void {
    const adapter = this.mainCom?.screenAdapter;
    if (!adapter) return;
    EngineMain.isFullPhone = adapter.isFullPhone;
    adapter.onResize = () => {
      EngineMain.isFullPhone = adapter.isFullPhone;
      root.fitDisplay();
      FW.FWEvent.dispatchViewResizeEvent();
    };
    if (EngineMain.isFullPhone) EngineMain.liuhaiHeight = findNotchHeight();
    console.log('liuhaiHeight: ', EngineMain.liuhaiHeight);
  }

  /** Loads the publisher's settings. Returns false if they are missing: the client can't start without them. */
  private async loadStartData(): Promise<boolean> {
    const { ModelPublicData } = DI.ModelMgr;
    const start = performance.now();
    await ModelPublicData.init();
    if (!ModelPublicData.isInitOK) {
      console.error('ModelPublicData.init 失败');
      return false;
    }
    console.log('加载ModelPublicData：', `${Math.round(performance.now() - start)}ms`);
    this.shareHostFacts();
    return true;
  }

  /** Copies what the native shell reported into the version data and the device description. */
  private shareHostFacts(): void {
    const facts = DI.appCustomInfo;
    if (!facts.appFlag || facts.appFlag === 'def') return;
    const { versionData, deviceInfo } = DI.ModelMgr.ModelPublicData;
    const { isIOS, isAndroid } = EngineMain;
    const manufacturer = isAndroid ? 'android' : isIOS ? 'ios' : '';
    const { barHeight, systemName, systemVersion, deviceModel, appVersionName, appVersionCode } = facts;
    Object.assign(versionData, { barHeight, manufacturer });
    Object.assign(deviceInfo, {
      manufacturer,
      barHeight,
      systemName,
      systemVersion,
      deviceModel,
      androidVersion: 0,
    });
    if (!isIOS) {
      versionData.appVersionName = facts.customVersionName;
      versionData.appVersionCode = facts.customVersionCode;
      Object.assign(deviceInfo, { versionName: appVersionName, versionCode: appVersionCode });
    }
    console.log('app版本信息', deviceInfo);
  }

  private async loadFramework(): Promise<void> {
    DI.submitCollect('start_load_game_framework');
    Button.defaultSound = 'sound_ui_click';
    DI.submitCollect('start_fw_init');
    FW.init().catch(reportError);
    DI.submitCollect('end_fw_init');
    DI.submitCollect('start_ui_init');
    await FrameworkInit.initUIToolkit();
    DI.submitCollect('end_ui_init');
    DI.submitCollect('end_load_game_framework');
  }

  private async loadCommonUI(): Promise<void> {
    DI.submitCollect('start_load_ui_config');
    await ResourceMgr.initUIIconConfig();
    DI.submitCollect('end_load_ui_config');
    // Every screen uses this package. The login needs none of its drawings.
    await FW.UIPackageMgr.loadNeeded('提示');
    await this.showBackdrop();
    DI.guideRoot = new Component();
    DI.guideRoot.name = 'guideRoot';
    DI.guideRoot.sortingOrder = UIOrder.Loading - 1;
    DI.guideRoot.toFullCenterParent(root);
  }

  /** Shows the background that lies behind all screens. */
  private async showBackdrop(): Promise<void> {
    const backdrop = await FW.UIPackageMgr.createComAsync('ui://登录/组件_背景', 'pool');
    if (!backdrop) return;
    showLoginBackground(backdrop);
    const show = () => backdrop.toFullCenterParent(root);
    // Until the login is visible, the first loading screen shows the same picture and the progress.
    if (globalThis.removeFirstLoading) this.mainCom?.node.once('childRemoved', show);
    else show();
  }

  private connectFramework(): void {
    const { CtrlLoading } = DI.CtrlMgr;
    FW.showTip = text => DI.showTip(text);
    FW.showLoading = (key, autoRemove) => CtrlLoading.showLoading(key, autoRemove);
    FW.removeLoading = (key, all) => CtrlLoading.removeLoading(key, all);
    askToRestartWhenReplaced();
  }

  private async createSDK(): Promise<void> {
    const { versionData } = DI.ModelMgr.ModelPublicData;
    const sdkType = versionData.sdkType || 'OstraSDK';
    console.log('sdkType', sdkType);
    await DI.SDKMgr.createSDK(sdkType);
    const shell = findNativeShell();
    if (shell && storedNotchHeight() === undefined && versionData.barHeight > barHeights.min) {
      EngineMain.liuhaiHeight = Math.min(versionData.barHeight, barHeights.max);
    }
    if (shell) reportNativeErrors(shell);
    Log.editLog = !shell && EngineMain.isBrowser && versionData.editType === '1' && versionData.isNeiWang();
  }

  /** Asks the host for a newer client. On a PC the host does that by itself. */
  private async isUpToDate(): Promise<boolean> {
    if (EngineMain.isPC) return true;
    const reason = await DI.SDKMgr.getSDK().wxCheckForUpdate();
    if (!reason) return true;
    console.error(reason);
    // The login would load the fonts, but it never opens.
    void loadGameFonts();
    DI.showTip(reason);
    return false;
  }
}
