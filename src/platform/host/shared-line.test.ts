/*
 * Checks the order in which waiting files start and that a failed one frees its place. Loads stay
 * open until the test resolves them, so it decides when there is room.
 */
import { afterEach, expect, it } from 'vitest';
import { limitFiles, loadInTurn } from './shared-line';

// The limit is shared by the whole module, so it is lifted after each test.
afterEach(() => limitFiles());

it('lets few files come at once, what was asked for last before the others', async () => {
  const begun: string[] = [];
  const arrivals = new Map<string, () => void>();
  const ask = (name: string) =>
    loadInTurn(() => {
      begun.push(name);
      return new Promise<void>(resolve => arrivals.set(name, resolve));
    });

  limitFiles(2);
  const asked = ['a', 'b', 'c', 'd'].map(ask);
  await expect.poll(() => begun).toEqual(['a', 'b']);
  // With two places, `a` and `b` run while `c` and `d` wait. When `b` ends, `d` starts, as it was
  // asked for last.
  arrivals.get('b')!();
  await asked[1];
  await expect.poll(() => begun).toEqual(['a', 'b', 'd']);

  // Now the player waits for the rest.
  limitFiles();
  await expect.poll(() => begun).toEqual(['a', 'b', 'd', 'c']);
  for (const arrive of arrivals.values()) arrive();
  await Promise.all(asked);
});

it('goes on after a file that does not arrive', async () => {
  limitFiles(1);
  await expect(loadInTurn(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  // Would wait forever if the failed file still held the only place.
  expect(await loadInTurn(async () => 'here')).toBe('here');
});
