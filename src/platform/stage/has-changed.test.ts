/*
 * Checks change detection against really drawn scenes. Each test draws first, which clears the
 * pending changes and gives the scene its render group, then expects no change before it makes
 * one.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPng } from '../../../test/headless/canvas';
import { hasChanged } from './has-changed';

// Each change happens inside the nested group, so `hasChanged` must descend from the scene's group
// to find it.
it.each<[string, (parts: { group: Container; sprite: Sprite }) => unknown]>([
  ['moves', ({ sprite }) => sprite.position.set(5, 5)],
  ['fades', ({ sprite }) => (sprite.alpha = 0.5)],
  ['shows something else', ({ sprite }) => (sprite.texture = new Texture())],
  ['goes', ({ sprite }) => (sprite.visible = false)],
  ['gets company', ({ group }) => group.addChild(new Sprite(Texture.WHITE))],
])('notices that an object %s, also in its own render group', async (_what, change) => {
  const scene = new Container();
  const group = scene.addChild(new Container({ isRenderGroup: true }));
  const sprite = group.addChild(new Sprite(Texture.WHITE));
  await drawPng(scene, 10, 10);
  expect(hasChanged(scene.renderGroup)).toBe(false);
  change({ group, sprite });
  expect(hasChanged(scene.renderGroup)).toBe(true);
});

it('ignores changes of a hidden object until it is shown', async () => {
  const scene = new Container();
  const parent = scene.addChild(new Container({ visible: false }));
  const group = parent.addChild(new Container({ isRenderGroup: true }));
  // One sprite belongs to the scene's render group and one to the nested group, so hidden changes
  // are tested on both paths.
  const sprites = [parent, group].map(container => container.addChild(new Sprite(Texture.WHITE)));
  await drawPng(scene, 10, 10);
  for (const sprite of sprites) sprite.position.set(5, 5);
  expect(hasChanged(scene.renderGroup)).toBe(false);
  // Nothing is drawn in between: showing the parent must be enough to report a change.
  parent.visible = true;
  expect(hasChanged(scene.renderGroup)).toBe(true);
});
