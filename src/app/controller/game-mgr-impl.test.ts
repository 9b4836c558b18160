/*
 * Runs GameMgrImpl through sessions with small modules that log into a shared list, emptied before
 * each test. Promises that a test resolves by hand hold a module inside a step while the session
 * moves on. The last two tests cover the order of registered classes and clashes between their
 * names.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { GameBehavior } from '#app/base/game-behavior';
import { GameMgrImpl, inOrder } from './game-mgr-impl';

let steps: string[] = [];
beforeEach(() => {
  steps = [];
});

function moduleNamed(name: string, wait?: Promise<void>): GameBehavior {
  const module = new GameBehavior();
  for (const step of ['enter', 'afterEnterGame', 'exit'] as const) {
    module[step] = async () => {
      // Logged before the wait, so a step shows up as soon as it starts, even while it is held.
      steps.push(`${name} ${step}`);
      await wait;
    };
  }
  return module;
}

it('runs its modules through a session in order, even if one fails', async () => {
  const reported = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  const registry = new GameMgrImpl();
  const broken = moduleNamed('broken');
  broken.enter = async () => {
    throw new Error('no table');
  };
  // No session is running, so addModule has no steps to await and adds each module synchronously,
  // in this order.
  for (const module of [moduleNamed('a'), broken, moduleNamed('b')]) registry.addModule(module);
  await registry.enter();
  expect(steps).toEqual(['a enter', 'b enter']);
  expect(reported).toHaveBeenCalledExactlyOnceWith(new Error('no table'));
  // A module whose enter failed stays registered and still gets its exit.
  await registry.exit();
  expect(steps.slice(2)).toEqual(['a exit', 'broken exit', 'b exit']);
  reported.mockRestore();
});

it('runs a module that is added during a session through its earlier steps', async () => {
  const registry = new GameMgrImpl();
  await registry.enter();
  await registry.afterEnterGame();
  await registry.addModule(moduleNamed('late'));
  await registry.exit();
  expect(steps).toEqual(['late enter', 'late afterEnterGame', 'late exit']);
  await registry.addModule(moduleNamed('later'));
  expect(steps).toHaveLength(3);
});

it('runs a module that was still entering through the steps that it missed', async () => {
  const registry = new GameMgrImpl();
  await registry.enter();
  let answer = () => {};
  const added = registry.addModule(moduleNamed('slow', new Promise(resolve => (answer = resolve))));
  // The module isn't in the registry's list yet, so this only extends the array of finished steps
  // that addModule is still looping over. Once released, the loop picks up afterEnterGame.
  await registry.afterEnterGame();
  expect(steps).toEqual(['slow enter']);
  answer();
  await added;
  expect(steps).toEqual(['slow enter', 'slow afterEnterGame']);
});

it('ends the session for a module that was still entering when it ended', async () => {
  const registry = new GameMgrImpl();
  await registry.enter();
  let answer = () => {};
  const added = registry.addModule(moduleNamed('slow', new Promise(resolve => (answer = resolve))));
  await registry.exit();
  // Both exit and enter replace the array of finished steps. addModule notices this by identity,
  // runs exit on the module and starts over with the new session's enter.
  await registry.enter();
  answer();
  await added;
  expect(steps).toEqual(['slow enter', 'slow exit', 'slow enter']);
});

it('registers the classes of all files, first in the order of the names', () => {
  const file = (name: string) => ({ [name]: { __cname: name, instance: {} } });
  const files = { 'new.ts': file('ModelNew'), 'tea.ts': file('ModelTea') };
  const found = inOrder(['ModelTea'], files);
  expect(found.map(({ __cname }) => __cname)).toEqual(['ModelTea', 'ModelNew']);
});

it('names both files that contain a class of the same name', () => {
  const file = { ModelTea: { __cname: 'ModelTea', instance: {} } };
  expect(() => inOrder(['ModelTea'], { 'tea.ts': file, 'inn.ts': file })).toThrow(
    'ModelTea stands in two files: tea.ts and inn.ts',
  );
});
