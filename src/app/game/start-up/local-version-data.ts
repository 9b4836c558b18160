import { DI } from '#app/controller/di';
import { jsbSDKCallFunc } from '#app/game/sdk/native-messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { ScriptObject } from '#framework/script-object';
import { StringUtil } from '#framework/string-util';
import { findNativeShell } from '#platform/host/native-shell';
import { trustPrivateNetwork } from '#platform/host/private-address';
import { isOne } from './is-one';
import { type VersionEntry, type VersionFile, versionFile } from './version-file';

/** Settings of this build from the version file, available as `versionData` of `ModelPublicData`. */
export class LocalVersionData extends ScriptObject {
  readonly fileName = versionFile;

  /** URL of the publisher's configuration. Empty until the file is loaded. */
  url = '';
  /** URL of the server list. */
  urlServer = '';
  channel = '';
  /** Version of the client's files, which hot updates increase: "1.2.0". */
  version = '0.0.0';
  /** Version number that the servers and the configuration use. */
  versionCode = 0;
  version_type: string | undefined;
  name = '';
  /** Name of the channel's adapter; `undefined` in builds without a channel. */
  sdkType: string | undefined;
  /** Whether the GM console is available on all servers. */
  gmOpen = true;
  editType: string | undefined;
  miniGameType = '';
  miniGameDiff = '';
  versionKey = '';
  appCode = '';
  playCG = false;
  loginBg = '';
  appUrl = '';
  trackType = '';

  // Facts from the native shell, set at startup.
  appVersionName = '0';
  appVersionCode: number | string = 0;
  manufacturer = '';
  barHeight = 0;
  osVersion = 0;

  get smallChannel(): string {
    return this.channel;
  }

  /** Loads the file. If that fails, all values stay as they are. */
  async init(): Promise<void> {
    const file = await ResourceMgr.loadJson<VersionFile>(this.fileName);
    const build = DI.appCustomInfo.appFlag || file?.index;
    const entry = build ? file?.tl?.[build] : undefined;
    if (!entry) {
      this.error('intVersion fail', this.fileName);
      if (file) this.error(`tl lacks the build "${build}"`);
      return;
    }
    const { encryption_key, ...shown } = entry;
    this.log('------versionInfo-----', shown);
    this.read(entry);
    ScriptObject.editLog = isOne(entry.edit);
    if (entry.encryption_sign) handToShell(entry.encryption_sign, encryption_key);
  }

  /** Whether the build is for the developers' internal network. */
  isNeiWang(): boolean {
    return this.version_type === '0';
  }

  isGMPay(): boolean {
    return this.isNeiWang();
  }

  isPlayCG(): boolean {
    return this.playCG;
  }

  getMiniGameType(): string {
    return this.miniGameType;
  }

  private read(entry: VersionEntry): void {
    this.url = entry.url;
    this.urlServer = entry.url_server ?? '';
    this.channel = entry.channel ?? '';
    this.version = entry.version || '1.0.0.0';
    this.versionCode = Number.parseInt(String(entry.versionCode), 10) || 0;
    this.version_type = toText(entry.version_type);
    trustPrivateNetwork(this.isNeiWang());
    this.name = entry.name ?? '';
    this.sdkType = entry.sdkType || undefined;
    this.gmOpen = !!entry.gmOpen;
    this.editType = toText(entry.edit);
    this.miniGameType = entry.miniGameType ?? '';
    this.miniGameDiff = entry.miniGameDiff ?? '';
    this.versionKey = entry.versionKey ?? '';
    this.appCode = entry.appCode ?? '';
    this.playCG = isOne(entry.playCG);
    this.loginBg = entry.login_bg ?? '';
    this.appUrl = StringUtil.format(entry.appUrl ?? '', this.version);
    this.trackType = entry.trackType ?? '';
  }
}

function toText(value: number | string | undefined): string | undefined {
  return value === undefined ? undefined : String(value);
}

/** Passes the key to the native shell, which decrypts the files of some builds. */
function handToShell(sign: string, key = ''): void {
  const signature = '(Ljava/lang/String;Ljava/lang/String;)V';
  findNativeShell()?.callStatic(jsbSDKCallFunc.class_android, 'setResourceKey', signature, sign, key);
}
