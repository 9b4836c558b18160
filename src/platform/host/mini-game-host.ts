/** What a mini-game host says of its device. */
export interface HostSystemInfo {
  platform?: string;
  brand?: string;
  model?: string;
  screenWidth?: number;
  screenHeight?: number;
  windowWidth?: number;
  windowHeight?: number;
  safeArea?: { top: number };
  /** The version of what the host offers to games. */
  SDKVersion?: string;
}

/** The calls that the mini-game hosts share. Older versions of a host lack some of them. */
export interface MiniGameHost {
  getSystemInfoSync?(): HostSystemInfo;
  triggerGC?(): void;
  getStorageSync?(key: string): unknown;
  restartMiniProgram?(): void;
  restartMiniProgramSync?(): void;
  exitMiniProgram?(): void;
  /** Loads a part of the package around the client: scripts that come with the host. */
  loadSubpackage?(part: { name: string; success(): void; fail(error: unknown): void }): void;
}

export type MiniGamePlatform = 'wechat' | 'douyin' | 'vivo' | 'oppo' | 'xiaomi' | 'huawei';

type Globals = Record<string, unknown>;

const quickGameBrands = ['vivo', 'oppo', 'xiaomi', 'huawei'] as const;

/** The object that the mini-game host around the client offers; nothing elsewhere. */
export function findMiniGameHost(globals: Globals = globalThis): MiniGameHost | undefined {
  // A web page that shares into a chat also has such an object, but it cannot answer for the device.
  return [globals.tt, globals.wx, globals.qg, globals.hbs].find(isHost);
}

/** Which host that is. QQ and Meituan offer the object of WeChat. */
export function findMiniGamePlatform(globals: Globals = globalThis): MiniGamePlatform | undefined {
  const host = findMiniGameHost(globals);
  if (!host) return undefined;
  if (host === globals.tt) return 'douyin';
  if (host === globals.wx) return 'wechat';
  if (host === globals.hbs) return 'huawei';
  const brand = readHostSystem(host)?.brand?.toLowerCase() ?? '';
  return quickGameBrands.find(name => brand.includes(name));
}

/** The host's facts; nothing when the call fails. */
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
