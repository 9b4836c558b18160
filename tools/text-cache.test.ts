import { mkdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { afterEach, expect, it } from 'vitest';
import { cacheUntilEdited } from './text-cache.mjs';

const folder = fileURLToPath(new URL('../node_modules/.cache/kept-test/', import.meta.url));
const source = `${folder}sources/source.ts`;
let made = 0;

const keep = () =>
  cacheUntilEdited('kept-test/text', async () => ({
    text: `${++made}`,
    files: [source, `${folder}sources`],
  }));

/** As if it had been written some time ago. */
function write(file: string, text: string): void {
  writeFileSync(file, text);
  for (const path of [file, `${folder}sources`]) utimesSync(path, 1000 + made, 1000 + made);
}

afterEach(() => rmSync(folder, { recursive: true }));

it('a text is made anew when a file behind it was edited or deleted, or another one came', async () => {
  mkdirSync(`${folder}sources`, { recursive: true });
  write(source, 'old');
  expect([await keep(), await keep()]).toEqual(['1', '1']);
  write(source, 'new');
  expect([await keep(), await keep()]).toEqual(['2', '2']);
  write(`${folder}sources/other.ts`, '');
  expect([await keep(), await keep()]).toEqual(['3', '3']);
  rmSync(source);
  expect(await keep()).toBe('4');
});

it('a text is not kept when a file behind it was edited since the process began, which may have read it before', async () => {
  mkdirSync(`${folder}sources`, { recursive: true });
  writeFileSync(source, '');
  const first = await keep();
  expect(await keep()).not.toBe(first);
});
