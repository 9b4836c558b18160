import { list } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Choice of a talent for a slot. */
export default gearDialog('选择天赋', { live: true, theme: 'talents' }, [
  list('list', 'ui://武将/组件_武将_天赋选择_行', {
    height: 470,
    gap: 12,
    padding: [4, 0, 4, 0],
    shrinks: true,
  }),
]);
