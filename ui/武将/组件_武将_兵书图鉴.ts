import { list, text } from '#design';
import { gearDialog } from '../样板/gear/gear-dialog';

/** Codex of all skills from books of war. */
export default gearDialog(text.title('title', '兵书图鉴', { centre: 'both' }), { theme: 'books' }, [
  list('list', 'ui://武将/组件_武将_兵书图鉴_行', {
    height: 830,
    layout: 'wrap',
    gap: 10,
    crossGap: 10,
    padding: [4, 0, 4, 0],
  }),
]);
