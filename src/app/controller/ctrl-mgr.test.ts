/*
 * Checks how CtrlMgr loads feature controllers on demand, with setBundles supplying small
 * functions as bundles. Each test starts with a fresh registry that holds only CtrlLoading,
 * through which the getters wait while they load. The cases are a load during a running session, a
 * load that keeps failing, and a bundle that loads but registers nothing.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { CtrlLoading } from '#app/game/loading/ctrl-loading';
import { FW } from '#framework/fw';
import '#framework/ui/ui-package-mgr';
import { setBundles } from '#platform/host/bundles';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { tapAt } from '#test/headless/display';
import { CtrlMgr } from './ctrl-mgr';

class CtrlSage extends CtrlBehavior {
  declare static readonly instance: CtrlSage;
  readonly steps: string[] = [];

  override async enter(): Promise<void> {
    // Finishes a microtask late, so a getter that didn't wait for the entering controller would
    // hand it out before its steps are recorded.
    await Promise.resolve();
    this.steps.push('enter');
  }
  override async afterEnterGame(): Promise<void> {
    this.steps.push('afterEnterGame');
  }
}

let registry: CtrlMgr;
let showTip: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  registry = new CtrlMgr([CtrlLoading]);
  showTip = vi.spyOn(FW, 'showTip');
  for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

it('returns the same controller to all callers, after it has entered the running session', async () => {
  let code: Promise<void> | undefined;
  const run = async () => registry.initCtrl(CtrlSage);
  // Two getters load at once. Keeping the promise makes initCtrl run a single time, so the steps
  // can't be recorded twice.
  setBundles({ Sage: () => (code ??= run()) });
  await registry.enter();
  await registry.afterEnterGame();
  const callback = vi.fn();
  const found = await Promise.all([registry.getCtrlSage(callback), registry.getCtrlSage()]);
  expect(found).toEqual([CtrlSage.instance, CtrlSage.instance]);
  expect(callback).toHaveBeenCalledExactlyOnceWith(CtrlSage.instance);
  expect(CtrlSage.instance.steps).toEqual(['enter', 'afterEnterGame']);
  // Not awaited: a loaded controller reaches the callback synchronously, before the getter returns
  // its promise.
  registry.getCtrlSage(callback);
  expect(callback).toHaveBeenCalledTimes(2);
});

it('shows a spinner while a feature loads, retries, and tells the player if it fails', async () => {
  await FW.UIPackageMgr.createComAsync('ui://提示/组件_通用_加载中');
  const load = vi.fn(() => Promise.reject(new Error('offline')));
  setBundles({ guild: load });
  const callback = vi.fn();
  const isSignShown = () => root.children.some(({ visible }) => visible);
  tapAt(360, 640);
  const found = registry.getCtrlGuild(callback);
  await clock.pass(600);
  expect([isSignShown(), load.mock.calls.length]).toEqual([true, 1]);
  // The retries wait 1000 and then 3000 ms, so the third and last attempt comes at 4000 ms; 600 +
  // 4000 = 4600 is past it.
  await clock.pass(4000);
  expect(await found).toBeUndefined();
  expect([isSignShown(), load.mock.calls.length]).toEqual([false, 3]);
  expect(callback).not.toHaveBeenCalled();
  expect(showTip).toHaveBeenCalledOnce();
});

it('throws an error that names a bundle without its controller', async () => {
  // Loading itself succeeds, so nothing is retried: the getter rejects instead of resolving to
  // undefined.
  setBundles({ arena: async () => {} });
  await expect(registry.getCCtrlArena()).rejects.toThrow('Bundle arena registers no CtrlArena');
});
