/*
 * Tests how pictures acquire, swap and release textures, and when a loader makes a picture. The
 * first two tests compare `sheetsInUse` with its value at their start, so sheets left over from
 * elsewhere don't matter.
 */
import { expect, it } from 'vitest';
import { finishDrawings } from '../look/drawings/draw-queue';
import { sheetsInUse } from '../look/drawings/shared-sheets';
import { addPackage } from './factory';
import './kinds';
import { Loader } from './loader';
import { Picture } from './picture';

it('releases its texture when it shows another one or is destroyed', () => {
  const before = sheetsInUse();
  const picture = new Picture();
  picture.setSize(100, 100);
  picture.icon = 'city/shop';
  picture.icon = 'city/arena';
  // Nothing has been drawn yet, so there is no old texture worth keeping and the resize swaps at
  // once.
  picture.setSize(120, 120);
  expect(sheetsInUse()).toBe(before + 1);
  picture.destroy();
  expect(sheetsInUse()).toBe(before);
});

it('shows the old texture, scaled, until the one for the new size is drawn', async () => {
  const before = sheetsInUse();
  const picture = new Picture();
  picture.setSize(100, 100);
  picture.icon = 'city/shop';
  expect(picture.isDrawn).toBe(false);
  await finishDrawings();
  const former = picture.view.texture;
  picture.setSize(300, 300);
  // The second resize comes while the 300 texture is pending: that one is released, and the drawn
  // 100 texture stays visible until 600 is ready.
  picture.setSize(600, 600);
  expect(picture.view.texture).toBe(former);
  await finishDrawings();
  expect(picture.view.texture).not.toBe(former);
  expect(picture.isDrawn).toBe(true);
  expect(sheetsInUse()).toBe(before + 1);
  // Destroying right after a resize must release both the new texture and any former one, and a
  // late drawing must not bring either back.
  picture.setSize(100, 100);
  picture.destroy();
  await finishDrawings();
  expect(sheetsInUse()).toBe(before);
});

it('is the content of a loader whose address is no component', () => {
  addPackage('测试', { 徽章: { width: 20, height: 20, children: [] } });
  const loader = new Loader();
  loader.setSize(60, 40);
  // Only the first address names a component of the package added above. Its designed width is 20,
  // yet all three contents must take the loader's 60.
  const kinds = ['ui://测试/徽章', 'ui://测试/图标_元宝', 'res/uiIcon/道具_金币'].map(address => {
    loader.url = address;
    expect(loader.content?.width).toBe(60);
    return loader.content instanceof Picture;
  });
  expect(kinds).toEqual([false, true, true]);
  loader.url = '';
  expect(loader.content).toBeUndefined();
});
