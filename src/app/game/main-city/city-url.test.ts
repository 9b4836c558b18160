/*
 * Checks the address from `cityUrl` for pairs of edition code and free-gift setting.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { createServices } from '#test/headless/create-services';
import { cityUrl } from './city-url';

createServices();

const plain = 'ui://主界面/组件_主界面_主城';

// Code 0 falls back to package 1, code 4 has no package, and setting '2' overrides edition 2's own
// package.
it.each([
  [0, '1', 'ui://马甲包/马甲包_主界面_主城'],
  [1, '', 'ui://马甲包/马甲包_主界面_主城'],
  [3, '', 'ui://马甲包3/马甲包_主界面_主城'],
  [4, '', plain],
  [2, '2', plain],
])('edition %i with free gifts "%s" shows %s', (vestCode, freeGiftOpen, url) => {
  const { ModelPublicData } = DI.ModelMgr;
  vi.spyOn(ModelPublicData, 'vestCode', 'get').mockReturnValue(vestCode);
  Object.assign(ModelPublicData.serverBackstageData.serverGameConfig, { freeGiftOpen });
  expect(cityUrl()).toBe(url);
});
