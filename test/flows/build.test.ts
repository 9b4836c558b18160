/*
 * Serves the built client from `dist` and opens it in Chromium with the viewport of a phone. Both
 * tests share one page: the first loads the client, and the second resizes what is already open,
 * so their order matters. Without a build, the whole group is skipped.
 */
import { existsSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { beginEmptyWorld, launchBrowser } from './browser';
import { lowDensity } from './page-player';

// `npm test` builds the client before.
describe.runIf(existsSync('dist/index.html'))('the built client', () => {
  const errors: string[] = [];
  let deleteWorld: () => void;
  let server: PreviewServer;
  let page: Page;

  beforeAll(async () => {
    // Sets the path of the state file in the environment, so it has to come before the server
    // starts.
    deleteWorld = beginEmptyWorld();
    server = await preview({ logLevel: 'error', preview: { port: 0 } });
    const browser = await launchBrowser();
    page = await browser.newPage({
      viewport: { width: 390, height: 844 },
      isMobile: true,
      deviceScaleFactor: lowDensity,
    });
    // Turns off Playwright's own time limit, so that only the test's limit applies.
    page.setDefaultTimeout(0);
    page.on('pageerror', error => errors.push(String(error)));
  });

  afterAll(async () => {
    await page.context().browser()!.close();
    await server.close();
    deleteWorld();
  });

  it('opens the login in a browser of 2022', async () => {
    // Runs before the page's own scripts, so the client never sees these newer methods unless it
    // brings its own.
    await page.addInitScript(() => {
      for (const name of ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']) {
        Reflect.deleteProperty(Array.prototype, name);
      }
      Reflect.deleteProperty(AbortSignal, 'timeout');
    });
    await page.goto(server.resolvedUrls!.local[0]);
    // The login sets this key when it opens.
    await page.waitForFunction(() => localStorage.getItem('notfirstLoading'));
    expect(errors).toEqual([]);
    // The client finds updates by the file names in the import map.
    expect(await page.locator('script[type=importmap]').count()).toBe(1);
  });

  it('fills the display after a phone was rotated twice', async () => {
    const widthOfCanvas = () => page.evaluate(() => document.querySelector('canvas')!.clientWidth);
    await page.setViewportSize({ width: 844, height: 390 });
    // Waits for the narrower canvas first. Otherwise the last poll could succeed on the old width,
    // before the page has reacted at all.
    await expect.poll(widthOfCanvas).toBeLessThan(390);
    await page.setViewportSize({ width: 390, height: 844 });
    await expect.poll(widthOfCanvas).toBe(390);
  });
});
