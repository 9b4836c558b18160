import { expect, it } from 'vitest';
import { resources } from '#platform/host/resources';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import '#platform/ui/kinds';

it('gives packages as data and an index of them', async () => {
  expect(await loadDesigns('没有')).toBe(false);
  expect(await loadDesigns('示例')).toBe(true);
  expect(createObject('ui://示例/组件_军功榜')?.tm('com_own.btn_get').text).toBe('领取');
  expect(await resources.load('json', 'uiConfig/uipkginfo.json')).toMatchObject({
    d: { 示例: { i: '示例', u: { 组件_军功榜_行: { i: '/组件_军功榜_行', x: expect.any(String) } } } },
  });
});
