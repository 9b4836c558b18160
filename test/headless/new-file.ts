import { vi } from 'vitest';
import { forgetModules } from '../../tools/fresh-modules.mjs';

// Before each test file, in a process that has run others.
forgetModules();
vi.resetModules();
vi.unstubAllGlobals();
vi.unstubAllEnvs();
vi.useRealTimers();
forgetMocks();

await import('./setup');

/** Vitest remembers every mock, and through it the whole client that it was made in. It gives no other way to them. */
function forgetMocks(): void {
  const { forEach } = Set.prototype;
  Set.prototype.forEach = function (this: Set<unknown>) {
    this.clear();
  };
  vi.clearAllMocks();
  Set.prototype.forEach = forEach;
}
