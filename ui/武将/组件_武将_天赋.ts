import { list, text } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Talents of a hero by slot. */
export default gearDialog('武将天赋', { live: true, theme: 'talents' }, [
  text.secondOnTeal('每个天赋位可选择一种天赋，星级越高，天赋位越多', { self: 'centre', size: 23 }),
  list('list', 'ui://武将/组件_武将_天赋_行', { height: 520, gap: 12, padding: [4, 0, 4, 0], shrinks: true }),
]);
