/*
 * Runs real Node processes that compete for one lock and checks that they hold it in turn. Each
 * process appends its name to a shared notes file once it has the lock and a dot after its wait,
 * so the order of characters shows whether two holders overlapped. The first holder is killed
 * midway, and the others must then still get the lock.
 */
import { spawn } from 'node:child_process';
import { appendFileSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'lock-'));
const notes = join(folder, 'notes');
/**
 * Blocks the thread: the element is 0 and nobody notifies, so the call ends when the timeout,
 * appended in `worker`, runs out.
 */
const wait = 'Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0,';

/** Starts a process that acquires the lock, logs its name, waits and ends. */
function worker(name: string, milliseconds: number) {
  const code = `
    import { appendFileSync } from 'node:fs';
    import { acquireLock } from ${JSON.stringify(new URL('./lock.mjs', import.meta.url).href)};
    acquireLock(${JSON.stringify(join(folder, 'lock'))});
    appendFileSync(${JSON.stringify(notes)}, '${name}');
    ${wait} ${milliseconds});
    appendFileSync(${JSON.stringify(notes)}, '.');`;
  const child = spawn(process.execPath, ['--input-type=module', '-e', code], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return { child, ended: new Promise(resolve => child.on('close', resolve)) };
}

afterAll(() => rmSync(folder, { recursive: true }));

it('processes hold the lock one after another, even if the first is killed', async () => {
  // Creates the file, because the poll may read it before the first worker writes.
  appendFileSync(notes, '');
  const first = worker('a', 60_000);
  await expect.poll(() => readFileSync(notes, 'utf8')).toBe('a');
  const others = ['b', 'b', 'b', 'b'].map(name => worker(name, 100));
  await new Promise(resolve => setTimeout(resolve, 500));
  expect(readFileSync(notes, 'utf8')).toBe('a');
  first.child.kill('SIGKILL');
  expect(await Promise.all(others.map(({ ended }) => ended))).toEqual([0, 0, 0, 0]);
  // The killed process leaves no dot after its "a". Two overlapping holders would show up as "bb".
  expect(readFileSync(notes, 'utf8')).toBe('ab.b.b.b.');
});
