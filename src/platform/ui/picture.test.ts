import { expect, it } from 'vitest';
import { sheetsInUse } from '../look/drawings/shared-sheets';
import { addPackage } from './factory';
import './kinds';
import { Loader } from './loader';
import { Picture } from './picture';

it('frees a drawing when it shows another and when it goes', () => {
  const before = sheetsInUse();
  const picture = new Picture();
  picture.setSize(100, 100);
  picture.icon = 'city/shop';
  picture.icon = 'city/arena';
  picture.setSize(120, 120);
  expect(sheetsInUse()).toBe(before + 1);
  picture.destroy();
  expect(sheetsInUse()).toBe(before);
});

it('is what a loader shows at every address that no component has', () => {
  addPackage('测试', { 徽章: { width: 20, height: 20, children: [] } });
  const loader = new Loader();
  loader.setSize(60, 40);
  const kinds = ['ui://测试/徽章', 'ui://测试/图标_元宝', 'res/uiIcon/道具_金币'].map(address => {
    loader.url = address;
    expect(loader.content?.width).toBe(60);
    return loader.content instanceof Picture;
  });
  expect(kinds).toEqual([false, true, true]);
  loader.url = '';
  expect(loader.content).toBeUndefined();
});
