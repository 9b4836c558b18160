/*
 * Adapts the game to Douyin's mini-game host: launch facts, update check, desktop shortcut,
 * sidebar and screen recorder. `init` first lets the base class set up the host, then collects
 * launch and system facts in the static `wxSystemInfo`, and from these decides whether the player
 * came by the sidebar. Static state is shared by all instances, while the recorder belongs to one.
 * Most host functions are called with `?.`, since older hosts may lack them.
 */
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { GameRecorder } from './game-recorder';
import { askHost, type HostAnswer, type LaunchOptions, miniGameApi } from './mini-game-api';
import { MiniGameSDK } from './mini-game-sdk';
import { findUpdateManager, offerEnd, offerUpdate } from './mini-game-update';

/** How the player has started the game or returned to it. */
interface ShowOptions {
  launch_from?: string;
  location?: string;
}

/**
 * Needs both fields: `location` alone doesn't count if `launch_from` is missing or empty.
 */
const isBySidebar = ({ launch_from, location }: ShowOptions): boolean =>
  !!launch_from && location === 'sidebar_card';

/** Base class for mini-games on Douyin. */
export abstract class DouyinSdkBase<Settings extends object = object> extends MiniGameSDK<Settings> {
  /** Facts about the host and the launch. */
  static wxSystemInfo: Record<string, unknown> = {};

  /**
   * Answer of `isSidebarCard`. Set by `init`, and afterwards by the `onShow` listener if there is
   * one.
   */
  private static cameBySidebar = false;
  private readonly recorder = new GameRecorder();

  static getLaunchOptionsSync(): LaunchOptions & ShowOptions {
    const options: LaunchOptions & ShowOptions = miniGameApi().getLaunchOptionsSync?.() ?? {};
    Log.instance.log('getLaunchOptionsSync==', options);
    const { path, scene, query, refererInfo, showFrom, launch_from, location } = options;
    const how = { path, scene, query, refererInfo, showFrom, launch_from, location };
    // Copies missing fields as `undefined` too, so a second call leaves no values of an earlier
    // launch behind.
    Object.assign(DouyinSdkBase.wxSystemInfo, how);
    return options;
  }

  static async wxInit(): Promise<null> {
    DouyinSdkBase.getLaunchOptionsSync();
    // If the host throws here, the launch facts gathered above remain and the start goes on.
    try {
      const info = miniGameApi().getSystemInfoSync?.();
      // Stays a text and only loses its dots: '2.10.0' becomes '2100'. Without a version it is
      // `undefined`.
      const nSDKVersion = info?.SDKVersion?.replaceAll('.', '');
      Object.assign(DouyinSdkBase.wxSystemInfo, info, { nSDKVersion });
    } catch (error) {
      Log.instance.error('获取系统信息失败: ', error);
    }
    return null;
  }

  override async init(): Promise<void> {
    await super.init();
    // Must finish before `isBySidebar` below, which reads the launch facts that this puts into
    // `wxSystemInfo`.
    await DouyinSdkBase.wxInit();
    const { getDouyinReward } = globalThis as { getDouyinReward?: boolean };
    DouyinSdkBase.cameBySidebar = getDouyinReward || isBySidebar(DouyinSdkBase.wxSystemInfo);
    // A start by the sidebar is final: without a listener, no later return can reset the flag.
    // Otherwise each return decides anew, so coming back by the sidebar sets it and coming back
    // another way clears it.
    if (DouyinSdkBase.cameBySidebar) return;
    miniGameApi().onShow?.((options: ShowOptions) => {
      this.log('启动场景字段：', options.launch_from, options.location);
      DouyinSdkBase.cameBySidebar = isBySidebar(options);
    });
  }

  /** Doesn't wait for the update check. The player is asked as soon as there is a new version. */
  override async wxCheckForUpdate(): Promise<null> {
    const manager = findUpdateManager();
    if (!manager) return null;
    this.log('抖音小游戏,检查更新');
    const toast = (title: string) => miniGameApi().showToast?.({ title: FW.G_W(title), icon: 'none' });
    manager.onCheckForUpdate(({ hasUpdate }) => {
      if (hasUpdate) toast('有可用更新版本');
    });
    manager.onUpdateReady(() => {
      toast('新版本下载完成');
      // Not awaited, because the listener has nobody to hand the player's answer to. `offerUpdate`
      // applies the update itself.
      void offerUpdate(manager);
    });
    manager.onUpdateFailed(() => {
      toast('版本更新失败，请重试');
      void offerEnd();
    });
    return null;
  }

  // ---- Desktop shortcut and sidebar

  override hasShortcut(): boolean {
    return true;
  }

  override addShortcut(callback: (added: boolean) => void): void {
    const api = miniGameApi();
    // Informs the caller before it opens the dialog, so the caller doesn't wait for the player to
    // close it.
    const tell = (isAdded: boolean) => {
      const content = FW.G_W(isAdded ? '添加桌面成功' : '添加桌面失败');
      callback(isAdded);
      api.showModal?.({ title: FW.G_W(isAdded ? '成功' : '失败'), content, showCancel: false });
    };
    if (api.addShortcut) {
      api.addShortcut({ success: () => tell(true), fail: () => tell(false) });
      return;
    }
    FW.showTip(FW.G_W('系统版本过低,暂不支持添加桌面快捷方式!'));
    callback(false);
  }

  override checkShortcut(callback: (exists: boolean) => void): void {
    const question = (answer: HostAnswer<{ status?: { exist?: boolean } }>) =>
      miniGameApi().checkShortcut!(answer);
    // Both handlers go into one `then`, so an error thrown by `callback` can't call it a second
    // time with `false`. A failed check and an answer without `status` both count as no shortcut.
    void askHost(question).then(
      ({ status }) => callback(!!status?.exist),
      () => callback(false),
    );
  }

  override hasScene(): boolean {
    return true;
  }

  override checkScene(callback: (available: boolean) => void): void {
    const question = (answer: HostAnswer<{ isExist?: boolean }>) =>
      miniGameApi().checkScene!({ scene: 'sidebar', ...answer });
    void askHost(question).then(
      ({ isExist }) => callback(!!isExist),
      () => callback(false),
    );
  }

  override navigateToScene(): void {
    miniGameApi().navigateToScene?.({
      scene: 'sidebar',
      success: () => this.log('navigate to scene success'),
      fail: error => this.log('navigate to scene fail: ', error),
    });
  }

  override isSidebarCard(): boolean {
    return DouyinSdkBase.cameBySidebar;
  }

  // ---- Screen recorder

  override gameRecorderAuto(callback?: (status: number) => void, caller?: unknown): void {
    // The recorder picks the action from its own status: a first call starts a clip, a call while
    // recording ends it, and one during a pause resumes it.
    this.recorder.toggle(callback, caller);
  }

  override destroyGmeRecorder(): void {
    this.recorder.destroy();
  }
}
