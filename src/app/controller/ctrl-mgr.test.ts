import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { FW } from '#framework/fw';
import { setBundles } from '#platform/host/bundles';
import { CtrlMgr } from './ctrl-mgr';
import { notOpenText } from './placeholder';

class CtrlSage extends CtrlBehavior {
  declare static readonly instance: CtrlSage;
  readonly steps: string[] = [];

  override async enter(): Promise<void> {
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
  registry = new CtrlMgr([]);
  showTip = vi.spyOn(FW, 'showTip');
  for (const method of ['log', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

it('gives everyone who asks the same controller, which has entered the play that runs', async () => {
  let code: Promise<void> | undefined;
  const run = async () => registry.initCtrl(CtrlSage);
  setBundles({ Sage: () => (code ??= run()) });
  await registry.enter();
  await registry.afterEnterGame();
  const callback = vi.fn();
  const found = await Promise.all([registry.getCtrlSage(callback), registry.getCtrlSage()]);
  expect(found).toEqual([CtrlSage.instance, CtrlSage.instance]);
  expect(callback).toHaveBeenCalledExactlyOnceWith(CtrlSage.instance);
  expect(CtrlSage.instance.steps).toEqual(['enter', 'afterEnterGame']);
  registry.getCtrlSage(callback);
  expect(callback).toHaveBeenCalledTimes(2);
});

it('tells the player when a feature does not load, and does not call back', async () => {
  setBundles({ guild: () => Promise.reject(new Error('offline')) });
  const callback = vi.fn();
  expect(await registry.getCtrlGuild(callback)).toBeUndefined();
  expect(callback).not.toHaveBeenCalled();
  expect(showTip).toHaveBeenCalledOnce();
});

it('gives a placeholder for a feature that is not built', async () => {
  setBundles({});
  await registry.getCCtrlArena(arena => arena.openArena());
  expect(showTip).toHaveBeenCalledExactlyOnceWith(notOpenText);
});
