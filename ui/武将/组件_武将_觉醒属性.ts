import { list, noneSome, text } from '#design';
import { velvet } from '../样板/gear/velvet';

/** All that the stars of a hero give him. */
export default velvet('星命属性', { live: true, home: 'fate', pages: { 属性: noneSome } }, [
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
