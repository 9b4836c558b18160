import { button, column, dialog, emptyNote, list, row, stack, text } from '#design';
import { inset } from '../公用0组件/cell';
import { sceneHeader } from '../样板/scene-header';

/** Choice of the heroes that raising a star consumes. */
export default dialog('选择武将', { live: true, pages: { 武将: ['有', '无'] } }, [
  sceneHeader({ height: 160, art: { name: 'altar/star', top: -130, width: 720, height: 760 } }),
  column({ skin: 'well', live: true, padding: [12, 0] }, [
    stack({ height: 520 }, [
      list('list', 'ui://武将/组件_武将升星材料_武将', {
        ...inset(0),
        layout: 'wrap',
        align: 'centre',
        gap: 12,
        crossGap: 14,
        padding: [2, 12, 2, 12],
        shrinks: true,
        on: { 武将: '有' },
      }),
      emptyNote('没有符合条件的武将', { on: { 武将: '无' } }),
    ]),
  ]),
  row({ main: 'centre', live: true }, [
    text.strong('lb_count', '已选0/1', { grow: 1, on: { 武将: '有' } }),
    button('btn_sure', '确定', { size: 'middle', on: { 武将: '有' } }),
    button('btn_ways', '获取途径', { size: 'middle', on: { 武将: '无' } }),
  ]),
]);
