import { createCanvas, loadImage } from '@napi-rs/canvas';
import { Graphics } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPng } from '#test/headless/canvas';
import { Component } from './component';
import { RectClip } from './rect-clip';
import { UIObject } from './ui-object';
import { root } from './ui-root';

function square(size: number, color: string): UIObject {
  const object = new UIObject(new Graphics().rect(0, 0, size, size).fill(color));
  object.setSize(size, size);
  return object;
}

it('cuts what stands out of a box, also one box in another, and nothing after them', async () => {
  const [outer, inner] = [new Component(), new Component()];
  outer.setSize(40, 40);
  outer.setPosition(10, 10);
  inner.setSize(100, 10);
  for (const component of [outer, inner]) component.view.addEffect(new RectClip(component));
  inner.addChild(square(100, 'red'));
  outer.addChild(inner);
  outer.addChild(square(20, 'blue')).setPosition(30, 30);
  root.addChild(outer);
  root.addChild(square(20, 'lime')).setPosition(60, 0);

  const canvas = createCanvas(100, 100).getContext('2d');
  canvas.drawImage(await loadImage(await drawPng(root.view, 100, 100)), 0, 0);
  const colors: Record<string, string> = { '255,0,0': 'red', '0,0,255': 'blue', '0,255,0': 'lime' };
  const colorAt = (x: number, y: number) => colors[canvas.getImageData(x, y, 1, 1).data.slice(0, 3).join()];
  expect([colorAt(12, 12), colorAt(48, 18), colorAt(48, 48), colorAt(70, 10)]).toEqual([
    'red',
    'red',
    'blue',
    'lime',
  ]);
  expect([colorAt(52, 12), colorAt(12, 22), colorAt(52, 52)]).toEqual([undefined, undefined, undefined]);
});
