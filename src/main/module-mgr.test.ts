/*
 * Checks `ModuleMgr` with loaders handed to `setBundles`. The manager is one shared instance whose
 * ready names outlive a test, so each test uses a bundle name of its own.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setBundles } from '#platform/host/bundles';
import { ModuleMgr } from './module-mgr';

beforeEach(() => {
  for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  // Restoring mocks doesn't reset this static switch.
  ModuleMgr.enableSubpackages = true;
});

it('reports a failure, loads again on request, and loads a ready bundle only once', async () => {
  // Three requests cause two loads: the first rejects, the second succeeds, the third finds the
  // name already ready.
  const load = vi.fn<() => Promise<void>>().mockRejectedValueOnce(new Error('offline')).mockResolvedValue();
  setBundles({ guild: load });
  const callback = vi.fn();
  expect(await ModuleMgr.inst.loadModule('guild', callback)).toBe(false);
  expect(ModuleMgr.inst.isModuleReady('guild')).toBe(false);
  expect(await ModuleMgr.inst.loadModule('guild', callback)).toBe(true);
  expect(await ModuleMgr.inst.loadModule('guild', callback)).toBe(true);
  expect(callback.mock.calls).toEqual([[false], [true], [true]]);
  expect(load).toHaveBeenCalledTimes(2);
});

it('reports a bundle that the build lacks', async () => {
  setBundles({});
  // Every plain object inherits `toString`, so a bare property lookup would wrongly find a loader.
  expect(await ModuleMgr.inst.loadModule('toString')).toBe(false);
});

it('loads nothing while bundles are switched off', async () => {
  ModuleMgr.enableSubpackages = false;
  expect(await ModuleMgr.inst.loadModule('none')).toBe(true);
});
