import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { vi } from 'vitest';
import { clearModules } from '../../tools/fresh-modules.mjs';

/** Process memory in bytes above which garbage is collected. */
const maxMemory = 700_000_000;

// Optimize functions later than by default (67,584). Each test file compiles its own functions, and optimizing those
// that run rarely took a fifth of the whole run.
setFlagsFromString('--interrupt-budget=1000000');

// Reset the process for each test file, because others have run in it.
clearModules();
vi.resetModules();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
vi.useRealTimers();
clearMocks();
removeGlobals();
if (process.memoryUsage.rss() > maxMemory) collectGarbage();

await import('./setup');

/** Removes globals that earlier tests have defined, such as doubles of a host. Vitest's own stay. */
function removeGlobals(): void {
  const globals = globalThis as Record<string, unknown> & { __vitest_given?: Set<string> };
  globals.__vitest_given ??= new Set(Object.getOwnPropertyNames(globals));
  const given = globals.__vitest_given;
  for (const name of Object.getOwnPropertyNames(globals)) {
    if (!given.has(name) && !name.startsWith('__vi')) delete globals[name];
  }
}

/**
 * Clears Vitest's set of mocks, each of which retains the whole client of its test file. The set is only accessible
 * while `clearAllMocks` iterates over it.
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

/** Forces a garbage collection. Without it, Node keeps the clients of some twenty files in each process. */
function collectGarbage(): void {
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
}
