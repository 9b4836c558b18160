/*
 * Checks the order in which queued loads begin and that a failed one gives its place back. Each
 * load stays pending until the test resolves it through `arrivals`.
 */
import { afterEach, expect, it } from 'vitest';
import { limitDownloads, loadQueued } from './download-queue';

// The limit is shared module state and would otherwise slow down the next test.
afterEach(() => limitDownloads());

it('loads a limited number of files at once, the latest request first', async () => {
  const begun: string[] = [];
  const arrivals = new Map<string, () => void>();
  const ask = (name: string) =>
    loadQueued(() => {
      begun.push(name);
      return new Promise<void>(resolve => arrivals.set(name, resolve));
    });

  limitDownloads(2);
  const asked = ['a', 'b', 'c', 'd'].map(ask);
  await expect.poll(() => begun).toEqual(['a', 'b']);
  // The end of b frees one of two places. Of the waiting c and d, d was asked for last and goes
  // first.
  arrivals.get('b')!();
  await asked[1];
  await expect.poll(() => begun).toEqual(['a', 'b', 'd']);

  // Without the limit, the remaining file starts to load, too.
  limitDownloads();
  await expect.poll(() => begun).toEqual(['a', 'b', 'd', 'c']);
  for (const arrive of arrivals.values()) arrive();
  await Promise.all(asked);
});

it('continues after a file that fails to load', async () => {
  limitDownloads(1);
  // With a single place, the next load would wait forever if the failure kept it occupied.
  await expect(loadQueued(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  expect(await loadQueued(async () => 'here')).toBe('here');
});
