/*
 * Fails four drawings in turn through `drawInBackground` and checks that `reportError` receives
 * each distinct error text once, because the queue remembers the texts it has reported.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { drawInBackground, pendingDrawings } from './draw-queue';

afterEach(() => vi.restoreAllMocks());

it('reports a missing file once, however often drawings request it', async () => {
  const report = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  for (const file of ['city.js', 'city.js', 'key.js', 'city.js']) {
    drawInBackground(() => Promise.reject(new Error(`${file} is gone`)));
    await pendingDrawings();
  }
  expect(report.mock.calls.map(([error]) => String(error))).toEqual([
    'Error: city.js is gone',
    'Error: key.js is gone',
  ]);
});
