import { DI } from '#app/controller/di';
import { allFound, joinFound } from '#app/controller/found-files';
import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { restartClient } from '#platform/host/restart';
import { adapterNames } from './adapter-names';
import type { Adapters } from './editions';
import { OstraSDK } from './ostra-sdk';
import type { SDKInterface, SentChatMessage } from './sdk-interface';
import { accoutConnect, SDK_TYPE } from './sdk-type';

const files = import.meta.glob<Adapters>(['./channels/*.ts', '!**/*.test.ts'], {
  eager: true,
  import: 'adapters',
});

/** The adapters that are built, by the names of their classes. */
const adapters: Adapters = { OstraSDK, ...joinFound(allFound(files)) };

/** Milliseconds that the channel has for logging out before the client restarts. */
const restartDelay = 500;

/**
 * Keeps the adapter of the channel that publishes this build, reached as `DI.SDKMgr`:
 *
 * ```ts
 * if (DI.SDKMgr.getSDK().isCanPay()) …
 * ```
 *
 * Its own operations do nothing where the channel or the host does not offer them.
 */
export class SDKMgr extends ScriptObject {
  static readonly instance = new SDKMgr();

  private sdk: SDKInterface | undefined;

  /** Makes the adapter once, at the start. Fails when the build asks for one that does not exist. */
  async createSDK(sdkType: string): Promise<void> {
    this.log('sdk name', sdkType);
    const sdk = this.createClazz(sdkType);
    if (!sdk) {
      FW.showTip(`${FW.G_W('暂不支持此渠道')}: ${sdkType}`);
      throw new Error(`There is no channel adapter ${sdkType}`);
    }
    this.sdk = sdk;
    await sdk.init();
  }

  /** Gives nothing for a name that no build may use, and for a channel whose adapter is not built. */
  createClazz(sdkType: string): SDKInterface | undefined {
    const name = adapterNames.get(sdkType);
    if (name && name in adapters) return new adapters[name]();
    this.error('没有找到 sdk', sdkType, name ? `${name} is not built` : 'unknown');
    return undefined;
  }

  /** There is one from the time when the login opens. */
  getSDK(): SDKInterface {
    return this.sdk!;
  }

  /** The user type under which the account is known to the servers. */
  get loginSdkType(): SDK_TYPE {
    const userType = this.getSDK().getUserType();
    return accoutConnect[userType] ?? userType;
  }

  sdkLoginCallback(answer: string): void {
    this.sdk?.sdkLoginCallback(answer);
  }

  /** Hands a message of the native shell to the adapter. Such messages may hold login tokens: none is logged. */
  beCallByNativeWithInfo(message: string): void {
    if (!this.sdk) {
      this.log('SDKMgr beCallByNativeWithInfo sdk null: ');
      return;
    }
    this.log('SDKMgr beCallByNativeWithInfo start: ');
    this.sdk.beCallByNativeWithInfo(message);
    this.log('SDKMgr beCallByNativeWithInfo end: ');
  }

  /** Starts the client anew, for settings that need it. */
  restartGame(): void {
    DI.CtrlMgr.CtrlAudio.stopMusic();
    this.sdk?.loginOut();
    DI.toolSet.addDelay(restartDelay, this.restart, this);
  }

  /** A text that tells this device from others for as long as the client stays on it. */
  getDeviceId(): string {
    const stored = EngineMain.readLocalStorage('user_deviceId');
    if (stored) return stored;
    const id = Func.generateUUID();
    EngineMain.saveLocalStorage('user_deviceId', id);
    return id;
  }

  openCustomerService(): void {
    const sdk = this.getSDK();
    if (sdk.hasCustomerService()) sdk.openCustomerService();
  }

  addShortcut(callback: (added: boolean) => void): void {
    const sdk = this.getSDK();
    if (sdk.hasShortcut()) sdk.addShortcut(callback);
  }

  checkShortcut(callback: (exists: boolean) => void): void {
    const sdk = this.getSDK();
    if (sdk.hasShortcut()) sdk.checkShortcut(callback);
  }

  /** Whether the host has a sidebar to come back from. A build without a channel plays as if it had. */
  checkScene(callback: (available: boolean) => void): void {
    const sdk = this.getSDK();
    if (sdk.hasScene()) sdk.checkScene(callback);
    if (this.isWithoutChannel) callback(true);
  }

  navigateToScene(): void {
    const sdk = this.getSDK();
    if (sdk.hasScene()) sdk.navigateToScene();
  }

  isSidebarCard(): boolean {
    return EngineMain.isMiniGameDouyin ? this.getSDK().isSidebarCard() : this.isWithoutChannel;
  }

  gameRecorderAuto(callback?: (status: number) => void, caller?: unknown): void {
    this.getSDK().gameRecorderAuto(callback, caller);
  }

  destroyGmeRecorder(): void {
    this.getSDK().destroyGmeRecorder();
  }

  chatMonitor(message: SentChatMessage): void {
    this.getSDK().chatMonitor(message);
  }

  private get isWithoutChannel(): boolean {
    return this.getSDK().getUserType() === SDK_TYPE.OsTra;
  }

  private restart(): void {
    const isQuickGame = EngineMain.isMiniGameVivo || EngineMain.isMiniGameOppo || EngineMain.isMiniGameXiaoMi;
    if (isQuickGame) FW.showTip(FW.G_W('重启后生效'));
    else restartClient();
  }
}
