/*
 * Feeds stubbed `navigator` objects to the detection of browser, system version and network type.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { browserName, NetworkType, networkType, systemVersion } from './device';

afterEach(() => vi.unstubAllGlobals());

// The Edg text also contains Chrome and Safari, so it passes only while Edg is looked up before
// them. The underscore in `17_4` must come out as a dot.
it.each([
  ['Mozilla/5.0 (Linux; Android 14; K) AppleWebKit/537.36 Chrome/131.0 Mobile Safari/537.36', 'Chrome', '14'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) Version/17.4 Safari/604.1', 'Safari', '17.4'],
  ['Mozilla/5.0 (Windows NT 10.0; Win64) Chrome/131.0 Safari/537.36 Edg/131.0', 'Edg', '10.0'],
  ['something else', '', ''],
])('detects browser and system version from "%s"', (userAgent, browser, version) => {
  vi.stubGlobal('navigator', { userAgent });
  expect([browserName(), systemVersion()]).toEqual([browser, version]);
});

it('distinguishes a mobile network, another network and none', () => {
  // The last object has no `onLine`. Only an explicit `false` counts as offline, so its connection
  // type decides.
  const types = [{ onLine: false }, { onLine: true }, { connection: { type: 'cellular' } }].map(navigator => {
    vi.stubGlobal('navigator', navigator);
    return networkType();
  });
  expect(types).toEqual([NetworkType.none, NetworkType.local, NetworkType.mobile]);
});
