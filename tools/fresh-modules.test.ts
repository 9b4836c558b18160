import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { forgetModules, load } from './fresh-modules.mjs';

it('a module runs once for a test file, and anew for the next one', () => {
  const folder = mkdtempSync(join(tmpdir(), 'modules-'));
  const file = (name: string, code: string) => writeFileSync(join(folder, name), code);
  file('state.cjs', 'exports.list = [];');
  file(
    'user.cjs',
    "exports.list = require('./state.cjs').list; exports.list.push(require('node:path').sep);",
  );
  const count = () => (load(join(folder, 'user.cjs')).list as string[]).push('');
  expect([count(), count()]).toEqual([2, 3]);
  forgetModules();
  expect(count()).toBe(2);
  rmSync(folder, { recursive: true });
});
