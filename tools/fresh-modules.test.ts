/*
 * Loads a temporary script whose list starts with one entry, and lengthens that list to tell
 * whether `load` returns the same instance.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { clearModules, load } from './fresh-modules.mjs';

it('a script runs once per test file', () => {
  const folder = mkdtempSync(join(tmpdir(), 'modules-'));
  const file = join(folder, 'list.cjs');
  writeFileSync(file, "exports.list = [require('node:path').sep];");
  const count = () => (load(file).list as string[]).push('');
  expect([count(), count()]).toEqual([2, 3]);
  clearModules();
  // A new list has one entry again, so the push returns 2.
  expect(count()).toBe(2);
  rmSync(folder, { recursive: true });
});
