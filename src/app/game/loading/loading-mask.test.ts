/*
 * Checks that the mask is visible exactly while keys hold it, under repeated keys, timeouts and
 * the client's first loading screen. Frames are turned by hand, so the timeouts need no real
 * waiting.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import '#framework/ui/ui-package-mgr';
import { frames } from '#platform/time/time';
import { root } from '#platform/ui/ui-root';
import { LoadingMask } from './loading-mask';

beforeAll(() => FW.UIPackageMgr.createComAsync('ui://提示/组件_通用_加载中'));

const isShown = () => root.children.some(({ visible }) => visible);

it('covers the screen as long as a key holds it', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const mask = new LoadingMask();
  // Holding `net` twice doesn't count twice: the second call only warns, and a single release
  // frees the key.
  for (const key of ['net', 'sdkCheck', 'net']) mask.hold(key);
  expect(warn).toHaveBeenLastCalledWith('[LoadingMask]', 'add repeatedly net');
  mask.release('net');
  expect(isShown()).toBe(true);
  mask.release('net');
  expect(warn).toHaveBeenLastCalledWith('[LoadingMask]', 'not key by net');
  mask.release('sdkCheck');
  expect(isShown()).toBe(false);
  mask.hold('net');
  mask.hold('sdkCheck');
  mask.releaseAll();
  expect([isShown(), mask.isHeld]).toEqual([false, false]);
});

it('releases a key after its timeout, which restarts when the key is held again', () => {
  const mask = new LoadingMask();
  mask.hold('buy', 5000);
  frames.turn(3000);
  mask.release('buy');
  mask.hold('buy', 5000);
  // Six seconds after the first hold its timer would have fired. The key is still held because
  // releasing it destroyed that timer, and the second has run for only three.
  frames.turn(3000);
  expect(mask.isHeld).toBe(true);
  frames.turn(2000);
  expect(mask.isHeld).toBe(false);
});

it('replaces the first loading screen if a key still holds it', () => {
  const mask = new LoadingMask();
  // While this function exists, the first loading screen counts as visible: `hold` records the key
  // but shows nothing.
  globalThis.removeFirstLoading = () => {};
  mask.hold('sdkCheck');
  expect(isShown()).toBe(false);
  globalThis.removeFirstLoading = undefined;
  mask.show();
  expect(isShown()).toBe(true);
  mask.release('sdkCheck');
  // Without a key, `show` must not bring the mask back.
  mask.show();
  expect(isShown()).toBe(false);
});
