/*
 * Checks the canvas renderer's corrections, two by the colour of a drawn pixel and one by the
 * numbers that reach a fake drawing context.
 */
import { Container, NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPixels } from '#test/headless/canvas';
import { drawFromPixelToPixel } from './canvas-renderer';
import { greyBlending } from './grey-blending';

/**
 * Leaves out alpha, so expected values are red, green and blue.
 */
async function colourAt(scene: Container, x: number, y: number): Promise<number[]> {
  const picture = await drawPixels(scene, 20, 20);
  return [...picture.getImageData(x, y, 1, 1).data].slice(0, 3);
}

it("additive blending doesn't affect what is drawn afterwards", async () => {
  const scene = new Container();
  const light = scene.addChild(
    new Sprite({ texture: Texture.WHITE, width: 10, height: 10, tint: '#400000' }),
  );
  // The order matters: the nine-slice sprite between the light and the last sprite restores the
  // canvas behind the renderer's back. If adding were still active, the last sprite would give
  // 0x90, 0xA0, 0xB0 over the grey.
  light.blendMode = 'add';
  scene.addChild(new NineSliceSprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#808080' }));
  scene.addChild(new Sprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#102030' }));

  expect(await colourAt(scene, 15, 15)).toEqual([0x10, 0x20, 0x30]);
});

it('greyed objects have no colour', async () => {
  // The mode is set on the parent, so this also covers inheritance by the child.
  const key = new Container({ blendMode: greyBlending });
  key.addChild(new Sprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#C02010' }));
  const [red, green, blue] = await colourAt(new Container({ children: [key] }), 10, 10);
  expect([green, blue]).toEqual([red, red]);
});

it('aligns nine-slice pieces to whole pixels', () => {
  const edges: number[][] = [];
  const drawImage = (...values: unknown[]) => {
    // Skips the image and the four source values; the target's y isn't needed. The edges are then
    // converted to canvas pixels, and rounding to six decimals removes floating-point noise.
    const [x, , width] = values.slice(5) as number[];
    edges.push([x, x + width].map(edge => Math.round(1e6 * (edge * 1.3 + 0.4)) / 1e6));
  };
  const getTransform = () => ({ a: 1.3, b: 0, c: 0, d: 1.3, e: 0.4, f: 0 });
  const context = { drawImage, getTransform } as unknown as CanvasRenderingContext2D;
  const image = {} as ImageBitmap;
  drawFromPixelToPixel(context, () => {
    // At scale 1.3 and offset 0.4, the edges 0, 3 and 10 lie at 0.4, 4.3 and 13.4, which snap to
    // 0, 4 and 13. Both pieces share the edge at 4.
    context.drawImage(image, 0, 0, 3, 3, 0, 0, 3, 3);
    context.drawImage(image, 3, 0, 3, 3, 3, 0, 7, 3);
  });
  expect(edges).toEqual([
    [0, 4],
    [4, 13],
  ]);
  expect(context.drawImage).toBe(drawImage);
});
