/*
 * Checks the whole cycle of a canvas source twice: upload, emptied canvas, repaint on the next
 * upload. A fake WebGL context reads the pixels at the moment they are handed over, since they are
 * gone afterwards.
 */
import type { GlTexture } from 'pixi.js';
import { expect, it } from 'vitest';
import { PaintedCanvas } from './painted-canvas';

it('frees pixels after the upload, and paints them again if the graphics card has lost them', () => {
  const source = new PaintedCanvas({ width: 8, height: 4, resolution: 2 }, context => {
    context.scale(2, 2);
    context.fillStyle = '#FF0000';
    context.fillRect(0, 0, 1, 1);
  });
  const sent: unknown[] = [];
  const texImage2D = (...values: unknown[]) => {
    const context = (values.at(-1) as HTMLCanvasElement).getContext('2d')!;
    // At resolution 2 the red unit square covers pixels 0 and 1, so x = 1 is red and x = 2
    // transparent.
    sent.push([1, 2].map(x => [...context.getImageData(x, 1, 1, 1).data]));
  };
  for (let time = 0; time < 2; time++) {
    source.upload({ width: -1 } as GlTexture, { texImage2D } as unknown as WebGL2RenderingContext, 2);
    expect(source.resource.width).toBe(0);
  }
  const pixels = [
    [255, 0, 0, 255],
    [0, 0, 0, 0],
  ];
  expect(sent).toEqual([pixels, pixels]);
  expect([source.width, source.height]).toEqual([4, 2]);
});
