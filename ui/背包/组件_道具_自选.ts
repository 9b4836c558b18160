import { button, column, dialog, list, text } from '#design';
import { amountRow } from './goods';

/** Dialog for choosing the content of a chest, or only viewing it. */
export default dialog(
  text.title('title', '军需自选箱', { centre: 'both' }),
  { pages: { 可选: ['否', '是'] }, live: true, gap: 22, cross: 'centre' },
  [
    text('lb_desc', '从以下奖励中任选一种', { self: 'stretch', align: 'centre', fit: 'wrap' }),
    list('list', 'ui://背包/组件_道具_自选_物品', {
      layout: 'wrap',
      align: 'centre',
      width: 560,
      height: 492,
      shrinks: true,
      gap: 8,
      crossGap: 12,
      selection: 'single',
    }),
    column({ self: 'stretch', skin: 'well', padding: [18, 0], on: { 可选: '是' } }, [amountRow()]),
    button('btn_ok', '确定', { size: 'middle', on: { 可选: '是' } }),
  ],
);
