import { DI } from '#app/controller/di';
import { jsbSDKCallFunc } from '#app/game/sdk/native-messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { ScriptObject } from '#framework/script-object';
import { StringUtil } from '#framework/string-util';
import { findNativeShell } from '#platform/host/native-shell';
import { trustPrivateNetwork } from '#platform/host/private-address';
import { isOne } from './is-one';
import { type VersionEntry, type VersionFile, versionFile } from './version-file';

/** What the version file says of this build, reached as `versionData` of `ModelPublicData`. */
export class LocalVersionData extends ScriptObject {
  readonly fileName = versionFile;

  /** Where the backstage configuration is. Empty until the file has been read. */
  url = '';
  /** Where the list of servers is. */
  urlServer = '';
  channel = '';
  /** The version of the client's files, which updates raise: "1.2.0". */
  version = '0.0.0';
  /** The version by which servers and the backstage tell clients apart. */
  versionCode = 0;
  version_type: string | undefined;
  name = '';
  /** The name of the channel's adapter; nothing in a build without a channel. */
  sdkType: string | undefined;
  /** Whether game masters' tools are offered on every server. */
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

  // What a native shell says of itself. The start of the application writes these.
  appVersionName = '0';
  appVersionCode: number | string = 0;
  manufacturer = '';
  barHeight = 0;
  osVersion = 0;

  get smallChannel(): string {
    return this.channel;
  }

  /** Reads the file. When that fails, everything stays as it was. */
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

  /** Whether the build is for the makers' own network. */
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

/** The files of some native builds are encrypted. The shell reads them. */
function handToShell(sign: string, key = ''): void {
  const signature = '(Ljava/lang/String;Ljava/lang/String;)V';
  findNativeShell()?.callStatic(jsbSDKCallFunc.class_android, 'setResourceKey', signature, sign, key);
}
