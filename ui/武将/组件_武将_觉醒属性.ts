import { list, noneSome, text } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Sum of the attributes that the stars of fate give. */
export default gearDialog('星命属性', { live: true, theme: 'fate', pages: { 属性: noneSome } }, [
  text.secondOnTeal('尚未觉醒', { self: 'centre', size: 26, on: { 属性: '无' } }),
  list('list', 'ui://武将/组件_武将_觉醒属性_行', {
    height: 560,
    layout: 'wrap',
    gap: 12,
    crossGap: 10,
    shrinks: true,
    on: { 属性: '有' },
  }),
]);
