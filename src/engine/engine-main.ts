import { findMiniGameHost, readHostSystem } from '#platform/host/mini-game-host';
import { storage } from '#platform/host/storage';
import { system } from '#platform/host/system';
import { frameLoop } from '#platform/stage/frame-loop';
import { stage } from '#platform/stage/stage';
import { newGImage, newGImageByTexture2D, newGImageFrameAtlas } from './g-image';

/** Globals by which the page or the host configures the client. */
interface HostGlobals {
  /** QQ and Meituan offer WeChat's interface; these objects tell them apart. */
  qq?: unknown;
  mt?: unknown;
  /** Frame rate on iOS inside a mini-game host. */
  _fps_?: number;
  /** Path of the login background while the host reviews the build. */
  _loginOtherBg_tishen?: string;
  __wxConfig?: { envVersion?: string };
}

const globals = globalThis as HostGlobals;
const { platform, os } = system;
const isWeiXinLike = platform === 'wechat';

/**
 * Facts about the environment: host, operating system, notch, frame rate, stored settings.
 *
 * ```ts
 * if (EngineMain.isMiniGame) offerShortcut();
 * ```
 */
export class EngineMain {
  static readonly __cname = 'EngineMain';

  static readonly engineName = system.engineName;
  static readonly engineVersion = system.engineVersion;
  static readonly os = os;
  static readonly isPC = os === 'Windows';
  static readonly isMobile = system.isMobile;
  static readonly isIOS = os === 'iOS';
  static readonly isAndroid = os === 'Android';
  static readonly isLinux = os === 'Linux';
  static readonly isNative = platform === 'native';
  static readonly isBrowser = platform === 'browser';
  static readonly isMiniGameWeiXin = isWeiXinLike && !globals.qq && !globals.mt;
  static readonly isMiniGameQQ = isWeiXinLike && !!globals.qq;
  static readonly isMiniMeiTuan = isWeiXinLike && !!globals.mt;
  static readonly isMiniGameVivo = platform === 'vivo';
  static readonly isMiniGameOppo = platform === 'oppo';
  static readonly isMiniGameXiaoMi = platform === 'xiaomi';
  static readonly isMiniGameDouyin = platform === 'douyin';
  static readonly isMiniGameHuaWei = platform === 'huawei';
  static readonly isMiniGame = platform !== 'browser' && platform !== 'native';
  static readonly fpsFrameRateKey = 'fpsFrameRate3';

  /** Whether this is a tall phone whose screen covers the whole front, so that a notch may cut into it. */
  static isFullPhone = false;
  /** Height of the notch in UI units. */
  static liuhaiHeight = 0;
  /** Engine version, operating system and host flags in one line, for reports. */
  static sDeviceInfo = '';
  static fpsFrameRate = 60;
  static isWebHttps = false;
  /** Notch heights, by model, of phones that report a wrong one. */
  static modelLiuHaiDict: Record<string, number> | undefined;
  static wxInfoPlatform: string | undefined;
  static wxScreenWidth: number | undefined;
  static wxScreenHeight: number | undefined;
  static wxWindowWidth: number | undefined;
  static wxWindowHeight: number | undefined;

  static readonly newGImage = newGImage;
  static readonly newGImageFrameAtlas = newGImageFrameAtlas;
  static readonly newGImageByTexture2D = newGImageByTexture2D;

  /** Runs once, before the application starts. */
  init(): void {
    const flags = ['isPC', 'isMobile', 'isIOS', 'isAndroid', 'isLinux', 'isNative', 'isBrowser'] as const;
    console.log(EngineMain.engineName, EngineMain.engineVersion, EngineMain.os);
    for (const flag of flags) console.log(flag, EngineMain[flag]);
    const set = flags.filter(flag => EngineMain[flag]);
    EngineMain.sDeviceInfo = [EngineMain.engineVersion, EngineMain.os, ...set].join('_');
    console.log(EngineMain.sDeviceInfo);
    EngineMain.modelLiuHaiDict = { 'iPhone 14 Pro Max': 150, 'iPhone 14 Pro': 150 };
    if (EngineMain.isMiniGameWeiXin || EngineMain.isMiniGameDouyin) readHostScreen();
    chooseLoginBackground();
  }

  static isNeedLiuHaiAdjust(): boolean {
    return EngineMain.isFullPhone && EngineMain.isMobile;
  }

  /** Converts from view units to the mini-game host's units. */
  static xToWeiXin(x: number): number {
    return (x / stage.view.width) * (EngineMain.wxScreenWidth ?? 0);
  }

  /** Converts from view units to the mini-game host's units. */
  static yToWeiXin(y: number): number {
    return (y / stage.view.height) * (EngineMain.wxScreenHeight ?? 0);
  }

  static saveLocalStorage(key: string, value: unknown): void {
    storage.write(key, String(value));
  }

  static readLocalStorage(key: string): string | undefined;
  static readLocalStorage<T>(key: string, defaultValue: T): string | T;
  static readLocalStorage(key: string, defaultValue?: unknown): unknown {
    return storage.read(key) ?? defaultValue;
  }

  /** Number of frames drawn since the start. */
  static getTotalFrames(): number {
    return frameLoop.count;
  }

  /** The player's setting: 30 or 60. On iOS, mini-game hosts override it. */
  static getFPSFrameRate(): number {
    const stored = Number(storage.read(EngineMain.fpsFrameRateKey));
    let rate = stored === 30 ? 30 : 60;
    if (EngineMain.isIOS && (EngineMain.isMiniGameWeiXin || EngineMain.isMiniGameDouyin)) {
      rate = globals._fps_ || 35;
    }
    EngineMain.setFPSFrameRate(rate);
    return rate;
  }

  static setFPSFrameRate(rate: number): void {
    EngineMain.fpsFrameRate = rate;
    EngineMain.saveLocalStorage(EngineMain.fpsFrameRateKey, rate);
  }

  /** Asks WeChat to free memory. Other hosts have no such call. */
  static triggerGC(): void {
    if (!EngineMain.isMiniGameWeiXin) return;
    try {
      findMiniGameHost()?.triggerGC?.();
    } catch {
      // Freeing memory is optional.
    }
  }

  /** Returns the address with the protocol of the page. */
  static webHttpUrlFix(url: string): string {
    const protocol = EngineMain.isBrowser ? globalThis.location?.protocol : undefined;
    if (protocol === 'http:') return url.replace('https', 'http');
    return protocol === 'https:' && !url.includes('https') ? url.replace('http', 'https') : url;
  }

  static wxIsRelease(): boolean {
    return isWeiXinBuild('release');
  }

  static wxIsTrial(): boolean {
    return isWeiXinBuild('trial');
  }

  static wxIsDevelop(): boolean {
    return isWeiXinBuild('develop');
  }
}

function readHostScreen(): void {
  const host = findMiniGameHost();
  const info = host && readHostSystem(host);
  if (!info) return;
  console.log('getSystemInfoSync', info);
  EngineMain.wxInfoPlatform = info.platform;
  EngineMain.wxScreenWidth = info.screenWidth;
  EngineMain.wxScreenHeight = info.screenHeight;
  EngineMain.wxWindowWidth = info.windowWidth;
  EngineMain.wxWindowHeight = info.windowHeight;
}

function chooseLoginBackground(): void {
  if (EngineMain.isMiniGameWeiXin && !EngineMain.wxIsRelease() && globals._loginOtherBg_tishen) {
    globalThis._loginOtherBg = globals._loginOtherBg_tishen;
  }
  globalThis._loginOtherBg ||= 'res/uiIcon/登录_背景_武将集结.jpg';
}

function isWeiXinBuild(environment: string): boolean {
  return EngineMain.isMiniGameWeiXin && globals.__wxConfig?.envVersion === environment;
}

/**
 * Whether this client runs on the platform, by the names that the configuration service uses for the privacy notice.
 */
export const privacyIsPlatform: Readonly<Record<string, boolean>> = {
  DOUYIN: EngineMain.isMiniGameDouyin,
  WECHAT: EngineMain.isMiniGameWeiXin,
  VIVO: EngineMain.isMiniGameVivo,
  OPPO: EngineMain.isMiniGameOppo,
  XIAOMI: EngineMain.isMiniGameXiaoMi,
  HUAWEI: EngineMain.isMiniGameHuaWei,
  IOS: EngineMain.isIOS,
  ANDROID: EngineMain.isAndroid,
  WINDOWS: EngineMain.isPC,
};
