/*
 * Tests the hot update from the manager down to the polling of the shell, with a fake Android
 * shell in the global `nativeShell`. The manager looks the shell up once, in its constructor, so
 * each test creates its own manager after the global is stubbed.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import type { NativeShell } from '#platform/host/native-shell';
import { timers } from '#platform/time/time';
import { HotUpdateMgr } from './hot-update-mgr';

const folder = 'https://files.example/channel';
/**
 * Each `getProgress` call removes one entry, so the list serves a single download.
 */
const progress = [
  { percent: 40, text: '2/5' },
  { percent: 100, result: true },
];

const shell: NativeShell = {
  os: 'Android',
  callStatic: (_className, method) => (method === 'getProgress' ? JSON.stringify(progress.shift()) : true),
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.stubGlobal('nativeShell', shell);
  // Compared as text, 1.2.9 would be newer than 1.2.10; the first test needs a comparison by
  // number.
  HotUpdateMgr.localVersion = '1.2.9';
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('keeps its settings when the configuration service sends invalid ones', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const tip = vi.spyOn(FW, 'showTip');
  const updates = new HotUpdateMgr();
  updates.setHotUpdateUrl(`${folder}/remote-assets/`, '1.2.10');
  expect(updates.isNeedHotUpdate()).toBe(true);
  // Both values are invalid: the address lacks 'http' and the version has two parts instead of
  // three. The version is checked first, hence the order of the tips.
  updates.setHotUpdateUrl('files', '1.2');
  expect([updates.hotUpdateUrl, updates.hotVersion]).toEqual([`${folder}/`, '1.2.10']);
  expect(tip.mock.calls).toEqual([['更新版本号异常:1.2'], ['更新路径异常']]);
  expect(complain).toHaveBeenCalledTimes(2);
});

it('downloads through the shell and reports the progress', async () => {
  const updates = new HotUpdateMgr();
  updates.setHotUpdateUrl(folder, '1.3.0');
  const heard = vi.fn();
  updates.GetCur()?.SetOnProgressFun(heard);
  const result = updates.CheckAndUpdate();
  await Promise.resolve();
  // The first report is read at once, the second only after the polling interval of 200 ms.
  timers.turn(200);
  expect(await result).toBe(true);
  expect(heard.mock.calls).toEqual([
    [40, '2/5'],
    [100, undefined],
  ]);
});

it('does nothing outside native apps', async () => {
  vi.stubGlobal('nativeShell', undefined);
  const updates = new HotUpdateMgr();
  updates.setHotUpdateUrl('nonsense', '');
  expect([updates.isNeedHotUpdate(), await updates.CheckAndUpdate(), updates.removeStorage(true)]).toEqual([
    false,
    false,
    false,
  ]);
});
