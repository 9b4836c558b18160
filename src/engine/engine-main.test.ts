/*
 * Checks how `EngineMain` derives its host flags, frame rate, protocol fix and login background
 * from globals. The flags are static fields computed on import, so each start needs a fresh module
 * and globals that are stubbed beforehand. `startAmong` does the stubbing, import and `init`, and
 * the hooks around each test drop the module cache and the globals.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const iPhone = { getSystemInfoSync: () => ({ platform: 'ios', screenWidth: 390, screenHeight: 844 }) };
const quickGame = (brand: string) => ({ getSystemInfoSync: () => ({ platform: 'android', brand }) });

beforeEach(() => {
  vi.resetModules();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // `init` assigns this global directly, so unstubbing alone would leave the default background
  // behind for the next test.
  globalThis._loginOtherBg = undefined;
});

/** Imports `EngineMain` with these globals defined, as at the client's start. */
async function startAmong(globals: Record<string, unknown>) {
  // Must come before the import, because the module reads the globals while it loads.
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
  const { EngineMain } = await import('./engine-main');
  new EngineMain().init();
  return EngineMain;
}

/**
 * Touch points matter for the Macintosh row below: with 5 of them the device counts as iOS, not as
 * a desktop.
 */
const userAgent = (text: string, maxTouchPoints = 0) => ({ navigator: { userAgent: text, maxTouchPoints } });

it.each([
  [{ wx: iPhone }, ['isMobile', 'isIOS', 'isMiniGameWeiXin', 'isMiniGame']],
  [{ wx: iPhone, qq: {} }, ['isMobile', 'isIOS', 'isMiniGameQQ', 'isMiniGame']],
  [{ wx: iPhone, mt: {} }, ['isMobile', 'isIOS', 'isMiniMeiTuan', 'isMiniGame']],
  [{ tt: iPhone }, ['isMobile', 'isIOS', 'isMiniGameDouyin', 'isMiniGame']],
  [{ qg: quickGame('OPPO') }, ['isMobile', 'isAndroid', 'isMiniGameOppo', 'isMiniGame']],
  [{ qg: quickGame('vivo') }, ['isMobile', 'isAndroid', 'isMiniGameVivo', 'isMiniGame']],
  [{ qg: quickGame('Xiaomi') }, ['isMobile', 'isAndroid', 'isMiniGameXiaoMi', 'isMiniGame']],
  [{ hbs: quickGame('HUAWEI') }, ['isMobile', 'isAndroid', 'isMiniGameHuaWei', 'isMiniGame']],
  [{ nativeShell: { os: 'Android' } }, ['isMobile', 'isAndroid', 'isNative']],
  [{ wx: {}, ...userAgent('Mozilla/5.0 (Windows NT 10.0)') }, ['isPC', 'isBrowser']],
  [userAgent('Mozilla/5.0 (Linux; Android 14) Chrome'), ['isMobile', 'isAndroid', 'isBrowser']],
  [userAgent('Mozilla/5.0 (Macintosh; Intel Mac OS X)', 5), ['isMobile', 'isIOS', 'isBrowser']],
])('detects the host by its globals: %o', async (globals, expected) => {
  const EngineMain = await startAmong(globals);
  // Static methods aren't enumerable, so `isNeedLiuHaiAdjust` doesn't appear among the entries.
  const flags = Object.entries(EngineMain).filter(([name, value]) => name.startsWith('is') && value === true);
  expect(flags.map(([name]) => name).sort()).toEqual(expected.sort());
});

// Only a stored 30 is kept, so 45 becomes 60. On iOS in a WeChat host the stored 60 is ignored in
// favour of `_fps_`, or 35 without it.
it.each([
  [{}, undefined, 60],
  [{}, '30', 30],
  [{}, '45', 60],
  [{ wx: iPhone }, '60', 35],
  [{ wx: iPhone, _fps_: 50 }, undefined, 50],
])(
  'with the globals %o and a stored rate of %s it draws %i frames a second',
  async (globals, stored, expected) => {
    const EngineMain = await startAmong(globals);
    if (stored) EngineMain.saveLocalStorage('fpsFrameRate3', stored);
    expect(EngineMain.getFPSFrameRate()).toBe(expected);
    // The getter also saves the rate that it chose, which replaces an unsupported value such as
    // 45.
    expect(EngineMain.readLocalStorage('fpsFrameRate3')).toBe(String(expected));
  },
);

// The first row has `http` in its path too: only the first occurrence may change.
it.each([
  ['https:', 'http://host/http', 'https://host/http'],
  ['https:', 'https://host', 'https://host'],
  ['http:', 'https://host', 'http://host'],
  ['http:', 'http://host', 'http://host'],
])('on a page of %s it turns %s into %s', async (protocol, address, expected) => {
  const EngineMain = await startAmong({ location: { protocol } });
  expect(EngineMain.webHttpUrlFix(address)).toBe(expected);
});

it('uses the login background that the page chose, or the review background while the host reviews the build', async () => {
  await startAmong({ _loginOtherBg: 'own.jpg' });
  expect(globalThis._loginOtherBg).toBe('own.jpg');
  // Without this, the second import would return the cached class, whose flags were computed
  // without `wx`.
  vi.resetModules();
  await startAmong({ wx: iPhone, _loginOtherBg_tishen: 'review.jpg', __wxConfig: { envVersion: 'trial' } });
  expect(globalThis._loginOtherBg).toBe('review.jpg');
});

it('survives a host whose calls fail', async () => {
  const fail = () => {
    throw new Error('not now');
  };
  // The failed screen query leaves the sizes undefined, and `triggerGC` swallows the host's error.
  const EngineMain = await startAmong({ wx: { getSystemInfoSync: fail, triggerGC: fail } });
  expect(EngineMain.wxScreenWidth).toBeUndefined();
  expect(() => EngineMain.triggerGC()).not.toThrow();
});
