import { expect, it, vi } from 'vitest';
import { drawingsSoFar } from './drawing-turns';
import { DrawnSource } from './drawn-source';

it('draws pixels anew that the graphics card has lost', async () => {
  vi.stubGlobal('document', { createElement: () => ({}) });
  const picture = () => ({ width: 30, height: 20, close: vi.fn() }) as unknown as ImageBitmap;
  const [first, second] = [picture(), picture()];
  const source = new DrawnSource({ resource: first });
  source.letGo(async () => second);
  expect(first.close).toHaveBeenCalled();
  const uploaded: unknown[] = [];
  source.on('update', () => uploaded.push(source.resource));
  // So begins an upload.
  expect(source.resourceWidth).toBe(1);
  await drawingsSoFar();
  expect([uploaded, source.pixelWidth, source.pixelHeight]).toEqual([[second], 30, 20]);
  vi.unstubAllGlobals();
});
