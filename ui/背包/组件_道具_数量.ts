import { button, column, dialog, icon, row, shape, text } from '#design';
import { qualityPages } from '../公用0组件/cell';
import { amountRow, goodsHeader } from './goods';

/** Dialog for the amount of goods to use, sell, exchange or craft. */
export default dialog(
  text.title('title', '使用道具', { centre: 'both' }),
  {
    pages: { 品质: qualityPages, 所得: ['无', '有'], 消耗: ['无', '有'] },
    gap: 22,
    live: true,
    cross: 'centre',
  },
  [
    goodsHeader({ cell: 'item', name: 'lb_name', note: 'lb_have' }, '铜钱箱', '拥有：{num=12}'),
    column({ self: 'stretch', skin: 'well', padding: [18, 0], gap: 14, live: true }, [
      amountRow(),
      text.second('lb_cost', '消耗20赵云碎片', {
        self: 'stretch',
        align: 'centre',
        fit: 'shrink',
        on: { 消耗: '有' },
      }),
      shape('line', { height: 1, margin: [0, 20], on: { 所得: '有' } }),
      row({ padding: [0, 24], gap: 10, live: true, on: { 所得: '有' } }, [
        text.second('可得', { grow: 1 }),
        icon('icon_yield', '元宝'),
        text.h2('lb_yield', '680'),
      ]),
    ]),
    button('btn_ok', '使用', { size: 'middle' }),
  ],
);
