/*
 * Runs the real chain from the virtual module to a created object, so loading must come before
 * creating or finding.
 */
import { packages } from 'virtual:designs';
import { expect, it } from 'vitest';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject, findDesign } from '#platform/ui/factory';
import '#platform/ui/kinds';

it('loads a package, and lists what its components use', async () => {
  // An unknown package gives false instead of throwing.
  expect(await loadDesigns('没有')).toBe(false);
  expect(await loadDesigns('示例')).toBe(true);
  expect(createObject('ui://示例/组件_军功榜')?.tm('com_own.btn_get').text).toBe('领取');
  expect(findDesign('ui://示例/组件_军功榜')?.uses).toContain('ui://示例/组件_军功榜_行');
  expect(Object.keys(packages)).toContain('公用0组件');
});
