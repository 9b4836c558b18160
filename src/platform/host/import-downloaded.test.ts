/*
 * Checks that a module is imported only after its files have arrived, and how failed downloads and
 * failed imports are told apart. The stubbed `fetch` and `document` record the requested files and
 * fail while `isOffline` is set. The tested module remembers its downloads from test to test, so
 * each test uses file names of its own.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { importDownloaded } from './import-downloaded';
import { isRestartNeeded } from './newer-client';

const importer = 'https://game.example/assets/lists-1.js';
/** Names of the requested files, in the order of the requests. */
let preloaded: string[];
let fetched: string[];
let isOffline: boolean;

const nameOf = (address: string): string => address.split('/').at(-1)!;

vi.stubGlobal('fetch', async (address: string) => {
  fetched.push(nameOf(address));
  if (isOffline) throw new TypeError('Failed to fetch');
  return new Response('');
});
// Must be in place before the first import, which reads the scripts and the import map once and
// keeps the result.
vi.stubGlobal('document', {
  baseURI: 'https://game.example/',
  scripts: [{ src: 'https://game.example/assets/start-1.js' }],
  querySelector: () => ({ textContent: '{"imports":{"./assets/guild-key.js":"./assets/guild-7.js"}}' }),
  createElement: () => ({}),
  head: {
    append: (link: HTMLLinkElement) => {
      preloaded.push(nameOf(link.href));
      if (isOffline) link.onerror?.(new Event('error') as never);
      else link.onload?.(new Event('load'));
    },
  },
});
afterAll(() => vi.unstubAllGlobals());

beforeEach(() => {
  preloaded = [];
  fetched = [];
  isOffline = false;
});

it('imports a module after downloading its files, each only once', async () => {
  const load = vi.fn(async () => 'guild');
  const files = ['./guild-key.js', './shared-1.js', './start-1.js'];
  expect(await importDownloaded(load, files, importer)).toBe('guild');
  expect(await importDownloaded(load, ['./shared-1.js'], importer)).toBe('guild');
  // The import map turns `guild-key.js` into `guild-7.js`. `start-1.js` is missing because the
  // page's own scripts count as downloaded, and the second call finds `shared-1.js` already
  // loaded.
  expect(preloaded).toEqual(['guild-7.js', 'shared-1.js']);
  expect(fetched).toEqual([]);
});

it('does not import after a failed download, but after a successful retry', async () => {
  const load = vi.fn(async () => 'rank');
  isOffline = true;
  // Both the preload and the fetch after it fail. The failed download is then forgotten, otherwise
  // the retry below would get the same rejection again.
  await expect(importDownloaded(load, ['./rank-1.js'], importer)).rejects.toThrow();
  expect(load).not.toHaveBeenCalled();
  isOffline = false;
  expect(await importDownloaded(load, ['./rank-1.js'], importer)).toBe('rank');
});

it('requires a restart if the browser refuses to import a downloaded file, not if a module throws', async () => {
  const fail = (error: Error) => importDownloaded(() => Promise.reject(error), ['./mine-1.js'], importer);
  // Also a `TypeError`, so only the word "import" in the message tells the two cases apart.
  await expect(fail(new TypeError('x is not a function'))).rejects.toThrow();
  expect(await isRestartNeeded()).toBe(false);
  await expect(fail(new TypeError('error loading dynamically imported module'))).rejects.toThrow();
  expect(await isRestartNeeded()).toBe(true);
});
