import { expect, it, vi } from 'vitest';
import { timers } from '../../time/time';
import { drawingsSoFar } from './drawing-turns';
import { DrawnSource } from './drawn-source';

it('draws pixels anew that the graphics card has lost, and tries again when that fails', async () => {
  vi.stubGlobal('document', { createElement: () => ({}) });
  vi.spyOn(globalThis, 'reportError').mockImplementationOnce(() => {});
  const picture = () => ({ width: 30, height: 20, close: vi.fn() }) as unknown as ImageBitmap;
  const [first, second] = [picture(), picture()];
  const draw = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(second);
  const source = new DrawnSource(first, 1, draw);
  source.letGo();
  expect(first.close).toHaveBeenCalled();
  const uploaded: unknown[] = [];
  source.on('update', () => uploaded.push(source.resource));
  // So begins an upload.
  const upload = () => source.resourceWidth;
  expect(upload()).toBe(1);
  await drawingsSoFar();
  expect(uploaded).toEqual([]);
  // The renderer uploads again what was unloaded.
  source.once('unload', upload);
  timers.turn(15_000);
  await drawingsSoFar();
  expect([uploaded, source.pixelWidth, source.pixelHeight]).toEqual([[second], 30, 20]);
  vi.unstubAllGlobals();
});
