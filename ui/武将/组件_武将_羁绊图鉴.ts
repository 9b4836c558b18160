import { list, text } from '#design';
import { campTabs, gearDialog } from '../样板/gear/gear-dialog';

/** Codex of the possible bonds. */
export default gearDialog('羁绊图鉴', { theme: 'bonds' }, [
  campTabs('list_tab'),
  text.secondOnTeal('绑定同袍，为武将增加属性', { self: 'centre', size: 24 }),
  list('list', 'ui://武将/组件_武将_羁绊图鉴_行', { height: 710, gap: 10, padding: [4, 0, 4, 0] }),
]);
