/*
 * Runs `FW` against the real event proxy, frame clock and pools, replacing only the cache and the
 * notch queries. `FW.init` installs the destroy hook and the pool timer, which the first two tests
 * then trigger by destroying an object and by turning the frames by hand. Since `FW` is static,
 * its state outlives a test and is reset after each one.
 */
import { Container } from 'pixi.js';
import { afterEach, expect, it, vi } from 'vitest';
import { EngineMain } from '#engine/engine-main';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { UIObject } from '#platform/ui/ui-object';
import { FW } from './fw';
import { Log } from './log';
import { NetSocket } from './net-socket';
import { Pool } from './pool';
import { ScriptObject } from './script-object';

afterEach(() => {
  FW.poolTimer?.destroy();
  // `FW.init` returns early while a timer is set, so a leftover one would keep the next test's
  // `frames.size` from rising by one.
  FW.poolTimer = undefined;
  FW.CacheMgr = undefined;
  vi.restoreAllMocks();
});

it('removes the socket and cache listeners of a destroyed object', async () => {
  const removed: object[] = [];
  FW.CacheMgr = { removeEventCallerAllCache: caller => removed.push(caller) };
  await FW.init();
  const [screen, other] = [new ScriptObject(), new ScriptObject()];
  const heard = vi.fn();
  for (const listener of [screen, other]) {
    // The same function may be added twice here because the callers differ.
    NetSocket.msgEventProxy.addListener('reconnectOK', listener, heard);
  }
  screen.destroy();
  NetSocket.msgEventProxy.execute('reconnectOK');
  // `contexts` holds the `this` of each call, which shows that only `other` was still listening.
  expect(heard.mock.contexts).toEqual([other]);
  expect(removed).toEqual([screen]);
  expect([screen.isValid, other.isValid]).toEqual([false, true]);
  other.destroy();
});

it('trims the pools every three seconds, with one timer however often it is initialised', async () => {
  const before = frames.size;
  await FW.init();
  await FW.init();
  expect(frames.size).toBe(before + 1);
  const pool = new Pool({ name: 'row', create: () => ({}) });
  for (let i = 0; i < 5; i++) pool.put({});
  // One millisecond short of the 3000 interval nothing is trimmed; the next one completes it, and
  // three of the five idle objects stay.
  frames.turn(2999);
  expect(pool.size).toBe(5);
  frames.turn(1);
  expect(pool.size).toBe(3);
  pool.destroy();
});

it('moves content below the notch once, on phones that have one', () => {
  vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
  const needed = vi.spyOn(EngineMain, 'isNeedLiuHaiAdjust').mockReturnValue(false);
  vi.spyOn(EngineMain, 'liuhaiHeight', 'get').mockReturnValue(44);
  const screen = new Component();
  const [notch, rest] = ['组件_通用_全面屏适配', '组件_通用_全面屏适配_延展'].map(name => {
    const child = screen.addChild(new UIObject(new Container()));
    child.name = name;
    child.height = 1000;
    return child;
  });
  const heights = (): number[] => [notch.height, rest.height];

  FW.adjustViewFullPhone(screen);
  expect(heights()).toEqual([1000, 1000]);
  needed.mockReturnValue(true);
  FW.adjustViewFullPhone(screen, 6);
  FW.adjustViewFullPhone(screen, 20);
  // The first call gives 44 + 6 = 50 and 1000 - 50 = 950. The second would give 64 and 886, but
  // the flags in the user data make it skip both children.
  expect(heights()).toEqual([50, 950]);
  // A missing view, or one without the two named children, must pass without throwing.
  FW.adjustViewFullPhone(undefined);
  FW.adjustViewFullPhone(new Component());
});
