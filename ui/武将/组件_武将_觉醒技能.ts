import { list, text } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Levels of the skill that the stars of fate give. */
export default gearDialog('星命技能', { live: true, theme: 'fate' }, [
  text.secondOnTeal('四颗命星的等级之和越高，技能越强', { self: 'centre', size: 23 }),
  list('list', 'ui://武将/组件_武将_觉醒技能_行', {
    height: 680,
    gap: 12,
    padding: [4, 0, 4, 0],
    shrinks: true,
  }),
]);
