import { button, dialog, list, text } from '#design';

const pages = { cType: ['用户协议', '隐私政策', '公告', '适龄提示'] };

const title = text.title('label1', '公告', { left: 76, right: 76, centre: 'y', align: 'centre' });

/** Whatever is to be read before playing. */
export default dialog(title, { pages }, [
  list('labelList', 'ui://登录/组件_公告_段落', { height: 560, gap: 14 }),
  button('确定', '确定', { size: 'middle', self: 'centre' }),
]);
