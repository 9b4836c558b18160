import { expect, it } from 'vitest';
import { sheetsInUse } from '../look/drawings/shared-sheets';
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
