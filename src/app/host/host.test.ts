/*
 * Checks what the client learns about its host, and how high it takes the notch to be, on
 * simulated native shells, mini-game hosts and browsers. Each case stubs the globals of one host
 * and only then imports the code under test, after the module registry has been reset. That order
 * matters, because modules may read the globals while they load. The helpers at the top build
 * those globals.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AppCustomInfo } from '#app/controller/app-custom-info';

/**
 * The shell gives the same JSON answer to each static call, whatever is asked.
 */
const phone = (answer: object) => ({
  nativeShell: { os: 'Android', callStatic: () => JSON.stringify(answer) },
});
const weChat = (info: object) => ({ wx: { getSystemInfoSync: () => ({ platform: 'android', ...info }) } });
const page = (href: string) => ({ location: { href, search: new URL(href).search, protocol: 'https:' } });
const mobile = { navigator: { userAgent: 'Android' } };

beforeEach(() => {
  vi.resetModules();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

afterEach(async () => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  const { storage } = await import('#platform/host/storage');
  // The stored height outlives the module reset and would otherwise decide the next case.
  storage.remove('liuhaiHeight');
});

/** Reads the host's facts with these globals set. */
async function readAmong(globals: object): Promise<AppCustomInfo> {
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
  const { AppCustomInfo } = await import('#app/controller/app-custom-info');
  const { readHostFacts } = await import('./read-host-facts');
  const facts = new AppCustomInfo();
  readHostFacts(facts);
  return facts;
}

// Among the cases: `flag` wins over `appFlag`, a height sent as text becomes a number, and the
// plus sign in `a+b` survives, where form decoding would make it a space. An answer that isn't
// JSON leaves the defaults instead of throwing.
it.each([
  [
    phone({ flag: 'a', appFlag: 'b', barHeight: '72', appCustomVersionCode: 3, deviceModel: 'P' }),
    {
      appFlag: 'a',
      barHeight: 72,
      customVersionCode: 3,
      customVersionName: '0.0.0',
      deviceModel: 'P',
    },
  ],
  [
    { ...weChat({}), sdk_appFlag: 'wx', sdk_versionFlag: '2' },
    { appFlag: 'wx', versionFlag: '2' },
  ],
  [
    page('https://play.example/?appFlag=h5&sdk=X&channel=c&token=a+b'),
    {
      appFlag: 'h5',
      sdkType: 'X',
      channel: 'c',
      webUrlParam: 'appFlag=h5&sdk=X&channel=c&token=a+b',
      tmUrlParam: { appFlag: 'h5', sdk: 'X', channel: 'c', token: 'a+b' },
    },
  ],
  [{ nativeShell: { os: 'iOS', callStatic: () => 'nonsense' } }, { appFlag: null, statusHeight: 0 }],
])("reads the host's facts: %o", async (globals, expected) => {
  expect(await readAmong(globals)).toMatchObject(expected);
});

it('logs nothing that a native shell returns', async () => {
  await readAmong(phone({ appFlag: 'a', token: 'secret' }));
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('secret');
});

// A stored 0 is a valid height and wins over the default of 44 on phones, while negative or
// non-numeric values are ignored. Desktop systems get 0, even when the host reports a safe area of
// 50. The same safe area gives 50 on one phone and 150 on the iPhone model listed.
it.each([
  ['0', mobile, 0],
  ['-3', mobile, 44],
  ['tall', mobile, 44],
  [undefined, mobile, 44],
  [undefined, { navigator: { userAgent: 'Windows' } }, 0],
  [undefined, { qg: { getSystemInfoSync: () => ({ brand: 'vivo', platform: 'android' }) } }, 97],
  [undefined, weChat({ safeArea: { top: 50 } }), 50],
  [undefined, weChat({ safeArea: { top: 50 }, model: 'iPhone 14 Pro' }), 150],
  [undefined, weChat({}), 44],
  [undefined, weChat({ platform: 'windows', safeArea: { top: 50 } }), 0],
])('with %s stored, the notch among %o is %i high', async (stored, globals, height) => {
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
  const { EngineMain } = await import('#engine/engine-main');
  new EngineMain().init();
  // The text '0' is truthy, so it is stored like other values; only `undefined` skips this.
  if (stored) EngineMain.saveLocalStorage('liuhaiHeight', stored);
  const { findNotchHeight } = await import('./notch-height');
  expect(findNotchHeight()).toBe(height);
});
