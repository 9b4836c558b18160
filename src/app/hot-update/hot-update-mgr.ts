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
 * Keeps the files of native apps up to date without a new app. Anywhere else there is nothing to update.
 *
 * ```ts
 * if (HotUpdateMgr.inst().isNeedHotUpdate()) showUpdate();
 * ```
 */
export class HotUpdateMgr extends ScriptObject {
  /** The version of the files that are in use. */
  static localVersion = '';
  /** What a tester wants to try in place of the next version. */
  static hotVersionTest = '';

  private static current: HotUpdateMgr | undefined;

  /** Where newer files are. */
  hotUpdateUrl = '';
  /** The version that the backstage offers. */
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

  /** Takes over what the backstage says. What makes no sense is shown, and the old value stays. */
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

  /** What updates this device; nothing where nothing can be updated. */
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

  /** The same for the version that testers try. */
  isNeedHotUpdateTest(): boolean {
    return this.isOlderThan(this.resUpdateVersionTest);
  }

  /** Downloads a version and gives whether that worked. */
  async CheckAndUpdate(version = this.hotVersion): Promise<boolean> {
    this.log('CheckAndUpdate:', version);
    return (await this.GetCur()?.StartUpdate(version)) ?? false;
  }

  /** Goes back to the files that came with the app. The client needs a restart for that. */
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
