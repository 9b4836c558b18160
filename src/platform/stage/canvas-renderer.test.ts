import { Container, NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPixels } from '#test/headless/canvas';
import { greyBlending } from './grey-blending';

async function colourAt(scene: Container, x: number, y: number): Promise<number[]> {
  const picture = await drawPixels(scene, 20, 20);
  return [...picture.getImageData(x, y, 1, 1).data].slice(0, 3);
}

it('additive light does not make what is drawn after it additive', async () => {
  const scene = new Container();
  const light = scene.addChild(
    new Sprite({ texture: Texture.WHITE, width: 10, height: 10, tint: '#400000' }),
  );
  light.blendMode = 'add';
  scene.addChild(new NineSliceSprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#808080' }));
  scene.addChild(new Sprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#102030' }));

  expect(await colourAt(scene, 15, 15)).toEqual([0x10, 0x20, 0x30]);
});

it('what is greyed has no colour', async () => {
  const key = new Container({ blendMode: greyBlending });
  key.addChild(new Sprite({ texture: Texture.WHITE, width: 20, height: 20, tint: '#C02010' }));
  const [red, green, blue] = await colourAt(new Container({ children: [key] }), 10, 10);
  expect([green, blue]).toEqual([red, red]);
});
