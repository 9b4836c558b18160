import { column, dialog, list, part, row, text } from '#design';
import { qualityPages } from '../公用0组件/cell';
import { goodsCell, inQuality } from './goods';

/** What some goods are, how many the player owns, and the ways to more of them. */
export default dialog('获取途径', { pages: { 品质: qualityPages, 获取途径: ['有', '无'] }, live: true }, [
  row({ gap: 20, cross: 'start' }, [
    part('item', { width: 116, height: 116 }, [goodsCell('com_item1', 116)]),
    column({ grow: 1, gap: 6, padding: [10, 0, 0, 0] }, [
      text.h2('lb_name', '求贤令', { self: 'stretch', fit: 'shrink', ...inQuality }),
      text.second('lb_have', '拥有：{num=12}', { size: 24 }),
    ]),
  ]),
  list('list_desc', 'ui://背包/组件_背包_获取途径_说明', { height: 160, shrinks: true }),
  column({ skin: 'well', padding: 10, live: true }, [
    list('list', 'ui://背包/组件_背包_获取途径_行', {
      height: 442,
      gap: 8,
      shrinks: true,
      on: { 获取途径: '有' },
    }),
    text.second('暂无获取途径', { height: 100, align: 'centre', on: { 获取途径: '无' } }),
  ]),
]);
