/*
 * Takes a source through the loss of its pixels: `release` frees them, reading `resourceWidth`
 * starts a redraw, and a failed redraw unloads the source later so that the next read tries again.
 */
import { expect, it, vi } from 'vitest';
import { timers } from '../../time/time';
import { pendingDrawings } from './draw-queue';
import { DrawnSource } from './drawn-source';

it('draws pixels again that the graphics card has lost, and retries after a failure', async () => {
  // `release` creates a blank canvas, for which Node has no `document`.
  vi.stubGlobal('document', { createElement: () => ({}) });
  vi.spyOn(globalThis, 'reportError').mockImplementationOnce(() => {});
  const picture = () => ({ width: 30, height: 20, close: vi.fn() }) as unknown as ImageBitmap;
  const [first, second] = [picture(), picture()];
  const draw = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(second);
  const source = new DrawnSource(first, 1, draw);
  source.release();
  expect(first.close).toHaveBeenCalled();
  const uploaded: unknown[] = [];
  source.on('update', () => uploaded.push(source.resource));
  // The renderer reads this property when it starts an upload.
  const upload = () => source.resourceWidth;
  // This is the width of the blank canvas, returned while the redraw is still running.
  expect(upload()).toBe(1);
  await pendingDrawings();
  expect(uploaded).toEqual([]);
  // The renderer uploads an unloaded texture again.
  source.once('unload', upload);
  // The failed redraw set this timer. Its `unload` triggers the listener above and thereby the
  // second `draw`.
  timers.turn(15_000);
  await pendingDrawings();
  expect([uploaded, source.pixelWidth, source.pixelHeight]).toEqual([[second], 30, 20]);
  vi.unstubAllGlobals();
});
