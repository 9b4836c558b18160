/** Device information from a mini-game host. */
export interface HostSystemInfo {
  platform?: string;
  brand?: string;
  model?: string;
  screenWidth?: number;
  screenHeight?: number;
  windowWidth?: number;
  windowHeight?: number;
  safeArea?: { top: number };
  /** Version of the host's API for games. */
  SDKVersion?: string;
}

/** The API that all mini-game hosts share. Older versions lack some of the methods. */
export interface MiniGameHost {
  getSystemInfoSync?(): HostSystemInfo;
  triggerGC?(): void;
  getStorageSync?(key: string): unknown;
  restartMiniProgram?(): void;
  restartMiniProgramSync?(): void;
  exitMiniProgram?(): void;
  /** Loads a part of the game's package, whose scripts come with the host. */
  loadSubpackage?(part: { name: string; success(): void; fail(error: unknown): void }): void;
}

export type MiniGamePlatform = 'wechat' | 'douyin' | 'vivo' | 'oppo' | 'xiaomi' | 'huawei';

type Globals = Record<string, unknown>;

const quickGameBrands = ['vivo', 'oppo', 'xiaomi', 'huawei'] as const;

/** Returns the API of the mini-game host, or `undefined` outside of one. */
export function findMiniGameHost(globals: Globals = globalThis): MiniGameHost | undefined {
  // A web page with a sharing script also has a `wx` object, but without device information.
  return [globals.tt, globals.wx, globals.qg, globals.hbs].find(isHost);
}

/** Returns the platform of the mini-game host. QQ and Meituan count as `wechat`, whose API they offer. */
export function findMiniGamePlatform(globals: Globals = globalThis): MiniGamePlatform | undefined {
  const host = findMiniGameHost(globals);
  if (!host) return undefined;
  if (host === globals.tt) return 'douyin';
  if (host === globals.wx) return 'wechat';
  if (host === globals.hbs) return 'huawei';
  const brand = readHostSystem(host)?.brand?.toLowerCase() ?? '';
  return quickGameBrands.find(name => brand.includes(name));
}

/** Returns the host's device information, or `undefined` if the call fails. */
export function readHostSystem(host: MiniGameHost): HostSystemInfo | undefined {
  try {
    return host.getSystemInfoSync?.();
  } catch {
    return undefined;
  }
}

function isHost(value: unknown): value is MiniGameHost {
  return typeof (value as MiniGameHost | undefined)?.getSystemInfoSync === 'function';
}
