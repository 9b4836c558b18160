/*
 * Draws nested clipped boxes to pixels and samples points on both sides of each edge. The sampled
 * positions follow from the sizes and offsets set up in the test, so change them together.
 */
import { Graphics } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPixels } from '#test/headless/canvas';
import { Component } from './component';
import { RectClip } from './rect-clip';
import { UIObject } from './ui-object';
import { root } from './ui-root';

function square(size: number, colour: string): UIObject {
  const object = new UIObject(new Graphics().rect(0, 0, size, size).fill(colour));
  object.setSize(size, size);
  return object;
}

it("clips to a box, also to nested boxes, and doesn't clip what is drawn afterwards", async () => {
  const [outer, inner] = [new Component(), new Component()];
  outer.setSize(40, 40);
  outer.setPosition(10, 10);
  // Wider than `outer`: it spans x 10 to 110 on the root, but only 10 to 50 may show.
  inner.setSize(100, 10);
  for (const component of [outer, inner]) component.view.addEffect(new RectClip(component));
  inner.addChild(square(100, 'red'));
  outer.addChild(inner);
  // Comes after `inner`, so it shows only if the end of the inner clip restores the outer one. It
  // covers 40 to 60 and is cut at 50.
  outer.addChild(square(20, 'blue')).setPosition(30, 30);
  root.addChild(outer);
  root.addChild(square(20, 'lime')).setPosition(60, 0);

  const picture = await drawPixels(root.view, 100, 100);
  const colours: Record<string, string> = { '255,0,0': 'red', '0,0,255': 'blue', '0,255,0': 'lime' };
  const colourAt = (x: number, y: number) =>
    colours[picture.getImageData(x, y, 1, 1).data.slice(0, 3).join()];
  expect([colourAt(12, 12), colourAt(48, 18), colourAt(48, 48), colourAt(70, 10)]).toEqual([
    'red',
    'red',
    'blue',
    'lime',
  ]);
  // In turn: right of `outer`, below `inner`, and the cut corner of the blue square.
  expect([colourAt(52, 12), colourAt(12, 22), colourAt(52, 52)]).toEqual([undefined, undefined, undefined]);
});
