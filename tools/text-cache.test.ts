/*
 * Checks when `cacheUntilEdited` makes a kept text again. The generator counts its runs in `made`
 * and returns the count as the text, so a repeated number shows that the kept text was used. Both
 * tests share the counter, while the folder is removed after each of them.
 */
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

/** Writes a file with an older modification time. */
function write(file: string, text: string): void {
  writeFileSync(file, text);
  // The times are in seconds since 1970, so the files look older than this process. Adding `made`
  // gives later writes a new time: 1000 for the first, 1001 after one run.
  for (const path of [file, `${folder}sources`]) utimesSync(path, 1000 + made, 1000 + made);
}

afterEach(() => rmSync(folder, { recursive: true }));

it('a cached text is generated again after a source file was edited, deleted or added', async () => {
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

it("a text isn't cached if a source file was edited after the process started", async () => {
  mkdirSync(`${folder}sources`, { recursive: true });
  // Written directly instead of through `write`, so the file keeps the current time.
  writeFileSync(source, '');
  const first = await keep();
  expect(await keep()).not.toBe(first);
});
