import { list, part, row, shape, text } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';
import { goodsCell } from './goods';

/** Popup for goods: description, owned amount and where to get more. */
export default piecePopup(
  {
    pages: { 获取途径: ['有', '无'] },
    emblem: part('item', { width: 144, height: 144 }, [goodsCell('com_item1', 144)]),
    facts: [fact('lb_have', '拥有：{num=12}')],
  },
  [
    list('list_desc', 'ui://背包/组件_背包_获取途径_说明', { height: 160, shrinks: true }),
    row({ height: 44, gap: 12 }, [
      text.value('获取途径', { size: 26 }),
      shape('thread', { grow: 1, height: 2 }),
    ]),
    list('list', 'ui://背包/组件_背包_获取途径_行', {
      height: 450,
      gap: 8,
      shrinks: true,
      on: { 获取途径: '有' },
    }),
    text.secondOnTeal('暂无获取途径', { height: 90, align: 'centre', on: { 获取途径: '无' } }),
  ],
);
