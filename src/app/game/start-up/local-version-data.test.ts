/*
 * Checks how a build's settings are read from a version file that exists only in memory. The tests
 * go through `read`, which fakes the loader, sets the host's build flag and awaits `init`, so
 * assertions see the final values.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { Log } from '#framework/log';
import { LocalVersionData } from './local-version-data';
import type { VersionEntry } from './version-file';

const log = vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
const error = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});

// Clears only the recorded calls; the silencing implementations stay in place.
beforeEach(() => vi.clearAllMocks());
// The flag is shared state and takes precedence over the file's `index`.
afterEach(() => {
  DI.appCustomInfo.appFlag = null;
});

async function read(entry: Partial<VersionEntry>, appFlag: string | null = null): Promise<LocalVersionData> {
  const file = { index: 'web', tl: { web: { url: 'web', ...entry }, app: { url: 'app' } } };
  vi.spyOn(ResourceMgr, 'loadJson').mockResolvedValue(file);
  DI.appCustomInfo.appFlag = appFlag;
  const version = new LocalVersionData();
  await version.init();
  return version;
}

// The text '1203' becomes a number and an empty `sdkType` becomes undefined. `playCG` is true only
// for 1, so 'true' gives false, while `gmOpen` follows truthiness, so the text '0' gives true.
it.each<[Partial<VersionEntry>, Partial<LocalVersionData>]>([
  [{}, { url: 'web', version: '1.0.0.0', versionCode: 0, sdkType: undefined, gmOpen: false, playCG: false }],
  [
    { versionCode: '1203', sdkType: '', playCG: 1 },
    { versionCode: 1203, sdkType: undefined, playCG: true },
  ],
  [
    { playCG: 'true', gmOpen: '0' },
    { playCG: false, gmOpen: true },
  ],
  [{ version: '2.1.0', appUrl: 'https://a/app_{0}.apk' }, { appUrl: 'https://a/app_2.1.0.apk' }],
])('reads %o', async (entry, expected) => {
  expect(await read(entry)).toMatchObject(expected);
});

// For 'other', `init` returns before it copies anything, so `gmOpen` keeps its initial true; a
// loaded entry without it gives false.
it('uses the build that the host names, or keeps its values if there is none', async () => {
  expect((await read({}, 'app')).url).toBe('app');
  expect(await read({}, 'other')).toMatchObject({ url: '', version: '0.0.0', gmOpen: true });
  expect(error).toHaveBeenCalledWith('[LocalVersionData]', 'intVersion fail', 'version.json');
});

it("doesn't log the key of encrypted files", async () => {
  await read({ encryption_sign: 'sign', encryption_key: 'the key' });
  // Without this check, the next one would also pass if nothing were logged.
  expect(log).toHaveBeenCalled();
  expect(JSON.stringify(log.mock.calls)).not.toContain('the key');
});
