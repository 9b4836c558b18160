/*
 * A dialog for agreements, announcements and the age notice, chosen by `cType`. The text goes into
 * a list of paragraph components, and the dove shows only on the page 公告.
 */
import { button, dialog, list, picture, text } from '#design';

const pages = { cType: ['用户协议', '隐私政策', '公告', '适龄提示'] };

const title = text.title('label1', '公告', { left: 76, right: 76, centre: 'y', align: 'centre' });

/** Announcements before the login, delivered by a dove. */
export default dialog(title, { pages, live: true }, [
  picture('days/dove', { width: 210, height: 160, self: 'centre', on: { cType: '公告' } }),
  list('labelList', 'ui://登录/组件_公告_段落', { height: 560, gap: 14, shrinks: true }),
  button('确定', '确定', { size: 'middle', self: 'centre' }),
]);
