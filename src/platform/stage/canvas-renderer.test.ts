import { createCanvas, loadImage } from '@napi-rs/canvas';
import { Container, NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPng } from '#test/headless/canvas';

it('additive light does not make what is drawn after it additive', async () => {
  const scene = new Container();
  const light = scene.addChild(
    new Sprite({ texture: Texture.WHITE, width: 10, height: 10, tint: '#400000' }),
  );
  light.blendMode = 'add';
  scene.addChild(new NineSliceSprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#808080' }));
  scene.addChild(new Sprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#102030' }));

  const canvas = createCanvas(20, 20);
  const context = canvas.getContext('2d');
  context.drawImage(await loadImage(await drawPng(scene, 20, 20)), 0, 0);
  expect([...context.getImageData(15, 15, 1, 1).data]).toEqual([0x10, 0x20, 0x30, 255]);
});
