/*
 * Checks which texts count as sample data, by whether the leaf's child has a `sample` key at all.
 */
import { expect, it } from 'vitest';
import type { Leaf } from '../element';
import { text } from './leaves';

it.each([
  ['lb_name', '拔山客', true],
  ['lb_power', '战力 {power}', true],
  ['title', '￥30', true],
  ['title', '招募10次', false],
  ['lb_rule', '每日刷新', false],
])('%s "%s" is a sample: %s', (name, content, sample) => {
  expect('sample' in (text(name, content) as Leaf).child).toBe(sample);
});
