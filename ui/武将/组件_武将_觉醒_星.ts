import { component, noYes, row, shape, text } from '#design';

/** A star of fate. It glows when it is awakened. */
export default component({ width: 168, height: 170, as: 'button', pages: { 觉醒: noYes, 选中: noYes } }, [
  shape('halo', { left: -6, top: -22, width: 180, height: 180, on: { 觉醒: '是' } }),
  shape('ring', { left: 2, top: -14, width: 164, height: 164, on: { 选中: '是' } }),
  shape('starGem', {
    left: 34,
    top: 18,
    width: 100,
    height: 100,
    pivot: [0.5, 0.5],
    when: { 觉醒: { 是: { skin: 'starGemLit' } }, 选中: { 是: { scale: 1.25 } } },
  }),
  shape('plate', { left: 6, right: 6, bottom: -2, height: 44, on: { 选中: '是' } }),
  shape('pill', { left: 10, right: 10, bottom: 0, height: 40, on: { 选中: '否' } }),
  row({ centre: 'x', bottom: 0, height: 40, gap: 8, live: true }, [
    text.name('lb_name', '破军星', { size: 24 }),
    text.value('lb_lv', '2', { size: 26 }),
  ]),
]);
