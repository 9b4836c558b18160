import { DI } from '#app/controller/di';
import { mergeExports, requireExports } from '#app/controller/found-files';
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

/** All implemented adapters by class name. */
const adapters: Adapters = { OstraSDK, ...mergeExports(requireExports(files)) };

/** Milliseconds to wait for the channel's logout before the client restarts. */
const restartDelay = 500;

/**
 * Manages the channel's adapter. Use it as `DI.SDKMgr`:
 *
 * ```ts
 * if (DI.SDKMgr.getSDK().isCanPay()) …
 * ```
 *
 * Its own methods do nothing if the channel or the host doesn't support them.
 */
export class SDKMgr extends ScriptObject {
  static readonly instance = new SDKMgr();

  private sdk: SDKInterface | undefined;

  /** Creates and initializes the adapter at the start. Throws if it doesn't exist. */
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

  /** Returns `undefined` for unknown names and for adapters that aren't implemented. */
  createClazz(sdkType: string): SDKInterface | undefined {
    const name = adapterNames.get(sdkType);
    if (name && name in adapters) return new adapters[name]();
    this.error('没有找到 sdk', sdkType, name ? `${name} is not built` : 'unknown');
    return undefined;
  }

  /** Returns the adapter. Available from the login screen on. */
  getSDK(): SDKInterface {
    return this.sdk!;
  }

  /** User type of the account. Some editions share the accounts of another one. */
  get loginSdkType(): SDK_TYPE {
    const userType = this.getSDK().getUserType();
    return accoutConnect[userType] ?? userType;
  }

  sdkLoginCallback(answer: string): void {
    this.sdk?.sdkLoginCallback(answer);
  }

  /** Passes a native shell's message to the adapter. Don't log it, as it may contain a login token. */
  beCallByNativeWithInfo(message: string): void {
    if (!this.sdk) {
      this.log('SDKMgr beCallByNativeWithInfo sdk null: ');
      return;
    }
    this.log('SDKMgr beCallByNativeWithInfo start: ');
    this.sdk.beCallByNativeWithInfo(message);
    this.log('SDKMgr beCallByNativeWithInfo end: ');
  }

  /** Logs out and restarts the client. */
  restartGame(): void {
    DI.CtrlMgr.CtrlAudio.stopMusic();
    this.sdk?.loginOut();
    DI.toolSet.addDelay(restartDelay, this.restart, this);
  }

  /** Returns a random id for this device, which is kept in local storage. */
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

  /** Calls back with whether the host has a sidebar. Builds without a channel simulate one. */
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
