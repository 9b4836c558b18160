import { DI } from '#app/controller/di';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { findNativeShell } from '#platform/host/native-shell';
import { restartClient } from '#platform/host/restart';
import type { IHotUpdateAble } from './hot-update-able';
import { ShellUpdate } from './shell-update';

const assetsFolder = '/remote-assets';
const restartDelay = 500;

/**
 * Hot update: downloads newer client files in native apps, without a new release in the app store. Does nothing
 * elsewhere.
 *
 * ```ts
 * if (HotUpdateMgr.inst().isNeedHotUpdate()) showUpdate();
 * ```
 */
export class HotUpdateMgr extends ScriptObject {
  /** Version of the files in use. */
  static localVersion = '';
  /** Version that a tester tries instead of the next one. */
  static hotVersionTest = '';

  private static current: HotUpdateMgr | undefined;

  /** Folder on the server with newer files. */
  hotUpdateUrl = '';
  /** Version that the configuration service offers. */
  hotVersion = '';
  cur: IHotUpdateAble | undefined;

  private readonly shell = findNativeShell();

  static inst(): HotUpdateMgr {
    HotUpdateMgr.current ??= new HotUpdateMgr();
    return HotUpdateMgr.current;
  }

  get isAndroid(): boolean {
    return this.shell?.os === 'Android';
  }

  get isIOS(): boolean {
    return this.shell?.os === 'iOS';
  }

  NeedUpdate(): boolean {
    return this.isAndroid || this.isIOS;
  }

  get clientVersion(): string {
    return HotUpdateMgr.localVersion;
  }

  get resUpdateVersion(): string {
    return this.hotVersion;
  }

  get resUpdateVersionTest(): string {
    return (
      HotUpdateMgr.hotVersionTest || DI.ModelMgr.ModelPublicData.serverBackstageData.getNextVersionName()
    );
  }

  /** Stores the update server and version. Invalid values are reported to the player and ignored. */
  setHotUpdateUrl(address: string, version: string): void {
    if (!this.NeedUpdate()) return;
    if (Func.checkFormatVersion(version, 3)) {
      this.hotVersion = version;
      this.log('version: ', version);
    } else {
      this.complain(`${FW.G_W('更新版本号异常:')}${version}`);
    }
    if (address.includes('http')) {
      const end = address.lastIndexOf(assetsFolder);
      this.hotUpdateUrl = end > 0 ? address.slice(0, end + 1) : address;
      this.log('hotUpdateUrl: ', this.hotUpdateUrl);
    } else {
      this.error('更新路径异常: ', address);
      FW.showTip(FW.G_W('更新路径异常'));
    }
  }

  getHotUpdateUrl(): string {
    return this.hotUpdateUrl;
  }

  /** Returns the updater of this device; `undefined` outside native apps. */
  GetCur(): IHotUpdateAble | undefined {
    if (!this.cur && this.shell) {
      this.log('hotUpdateUrl:', this.hotUpdateUrl);
      this.cur = new ShellUpdate(this.shell, this.hotUpdateUrl);
    }
    return this.cur;
  }

  isNeedHotUpdate(): boolean {
    return this.isOlderThan(this.hotVersion);
  }

  /** Like `isNeedHotUpdate`, for the version that testers try. */
  isNeedHotUpdateTest(): boolean {
    return this.isOlderThan(this.resUpdateVersionTest);
  }

  /** Downloads a version. Returns whether that succeeded. */
  async CheckAndUpdate(version = this.hotVersion): Promise<boolean> {
    this.log('CheckAndUpdate:', version);
    return (await this.GetCur()?.StartUpdate(version)) ?? false;
  }

  /** Returns to the files that were installed with the app. Takes effect after a restart. */
  removeStorage(restart = false): boolean {
    const updater = this.GetCur();
    if (!updater) return false;
    const isRemoved = updater.removeStorage();
    if (restart) DI.toolSet.addDelay(restartDelay, restartClient, undefined);
    return isRemoved;
  }

  ClearCur(): void {
    this.cur?.destroy();
    this.cur = undefined;
  }

  private isOlderThan(version: string): boolean {
    if (!this.NeedUpdate() || !this.hotUpdateUrl || !this.GetCur() || !version) return false;
    return Func.compareVersion(this.clientVersion, version) < 0;
  }

  private complain(text: string): void {
    this.error(text);
    FW.showTip(text);
  }
}
