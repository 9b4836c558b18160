import { button, dialog, emptyNote, list, text } from '#design';

/** Dialog for dismantling gear. */
export default dialog(
  text.title('title', '分解宝石', { centre: 'both' }),
  { pages: { 物品: ['有', '无'] }, live: true, gap: 22, cross: 'centre' },
  [
    text('请点选物品', { on: { 物品: '有' } }),
    list('list', 'ui://背包/组件_道具_自选_物品', {
      layout: 'wrap',
      align: 'centre',
      width: 560,
      height: 660,
      shrinks: true,
      gap: 8,
      crossGap: 12,
      selection: 'multiple',
      on: { 物品: '有' },
    }),
    emptyNote('没有可用的物品', { self: 'centre', on: { 物品: '无' } }),
    button('btn_ok', '分解', { size: 'middle', on: { 物品: '有' } }),
  ],
);
