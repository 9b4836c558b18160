/*
 * Checks which prefetch links are added to the page, using a stubbed `document` that records the
 * address of each appended link.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { resources } from '#platform/host/resources';
import { prefetchConfig } from './prefetch-config';
import { type VersionFile, versionFile } from './version-file';

afterAll(() => {
  resources.release('json', versionFile);
  vi.unstubAllGlobals();
});

it("requests the services of the browser's build as soon as the version file is loaded", async () => {
  const asked: string[] = [];
  vi.stubGlobal('document', {
    createElement: () => ({}),
    head: { append: ({ href }: HTMLLinkElement) => asked.push(href) },
  });
  let file: VersionFile | undefined;
  resources.addSource('json', () => file);
  // Without a version file there is no build to look up, so no link is added.
  await prefetchConfig();
  expect(asked).toEqual([]);
  // `index` picks 'web' although 'app' is listed first.
  file = { index: 'web', tl: { app: { url: 'other' }, web: { url: 'backstage', url_server: 'servers' } } };
  await prefetchConfig();
  expect(asked).toEqual(['backstage', 'servers']);
});
