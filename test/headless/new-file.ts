import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { vi } from 'vitest';
import { clearModules } from '../../tools/fresh-modules.mjs';

/** In bytes. */
const maxMemory = 700_000_000;

// Each test file has functions of its own. Few run so often that they repay being optimised, which took a fifth of the
// whole run: the default is 67,584.
setFlagsFromString('--interrupt-budget=1000000');

// Before each test file, in a process that has run others.
clearModules();
vi.resetModules();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
vi.useRealTimers();
clearMocks();
removeGlobals();
if (process.memoryUsage.rss() > maxMemory) collectGarbage();

await import('./setup');

/** A host that one test has put there is not there for the next. Vitest's own names stay. */
function removeGlobals(): void {
  const globals = globalThis as Record<string, unknown> & { __vitest_given?: Set<string> };
  globals.__vitest_given ??= new Set(Object.getOwnPropertyNames(globals));
  const given = globals.__vitest_given;
  for (const name of Object.getOwnPropertyNames(globals)) {
    if (!given.has(name) && !name.startsWith('__vi')) delete globals[name];
  }
}

/**
 * Vitest remembers every mock, and through it the whole client that it was made in. It gives no other way to them than
 * this set, over which it goes here.
 */
function clearMocks(): void {
  const { forEach } = Set.prototype;
  let isFound = false;
  Set.prototype.forEach = function (this: Set<unknown>) {
    isFound = true;
    this.clear();
  };
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
  if (!isFound)
    throw new Error('This vitest keeps its mocks elsewhere: without forgetting them, processes grow');
}

/** By itself Node lets the clients of twenty files pile up, in each process. */
function collectGarbage(): void {
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
}
