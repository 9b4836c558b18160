import { existsSync } from 'node:fs';
import { preview } from 'vite';
import { expect, it } from 'vitest';
import { beginEmptyWorld, launchBrowser } from './browser';

// `npm test` has built it just before.
it.runIf(existsSync('dist/index.html'))('the built client opens its login in a browser of 2022', async () => {
  const forgetWorld = beginEmptyWorld();
  const server = await preview({ logLevel: 'error', preview: { port: 0 } });
  const browser = await launchBrowser();
  const page = await browser.newPage();
  page.setDefaultTimeout(0);
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(String(error)));
  await page.addInitScript(() => {
    for (const name of ['findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']) {
      Reflect.deleteProperty(Array.prototype, name);
    }
    Reflect.deleteProperty(AbortSignal, 'timeout');
  });
  await page.goto(server.resolvedUrls!.local[0]);
  // The login leaves this as soon as it is open.
  await page.waitForFunction(() => localStorage.getItem('notfirstLoading'));
  expect(errors).toEqual([]);
  // By its names the client knows a newer one.
  expect(await page.locator('script[type=importmap]').count()).toBe(1);
  await browser.close();
  await server.close();
  forgetWorld();
});
