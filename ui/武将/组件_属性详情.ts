/*
 * Dialog around one wrapping list, whose rows come from 组件_属性详情_行.
 */
import { dialog, list } from '#design';

export default dialog('属性详情', { live: true }, [
  list('list', 'ui://武将/组件_属性详情_行', {
    height: 690,
    layout: 'wrap',
    gap: 12,
    crossGap: 10,
    shrinks: true,
  }),
]);
