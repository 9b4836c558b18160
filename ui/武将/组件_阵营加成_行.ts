/*
 * Draws one bonus with its condition. An unreached bonus makes its tick transparent instead of
 * removing it, so the texts keep their place.
 */
import { component, noYes, row, shape, text } from '#design';

export default component({ width: 532, height: 64, skin: 'well', pages: { 已达成: noYes } }, [
  row({ left: 20, right: 20, centre: 'y', gap: 12 }, [
    text.strong('lb_name', '2名同阵营武将', { grow: 1 }),
    text.power('lb_desc', '攻击+8%'),
    shape('tick', { width: 30, height: 30, when: { 已达成: { 否: { alpha: 0 } } } }),
  ]),
]);
