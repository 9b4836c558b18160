import { component, loader, noYes, text } from '#design';

const pages = { 头像显示: noYes, 框显示: noYes, 显示性别: noYes, 性别: ['男', '女'], 显示等级: noYes };

export default component({ width: 64, height: 64, pages, skin: 'head' }, [
  loader('img_head', { left: 5, right: 5, top: 5, bottom: 5, on: { 头像显示: '是' } }),
  loader('img_headF', { left: -4, right: -4, top: -4, bottom: -4, on: { 框显示: '是' } }),
  text.count('text_level', '', { right: 4, bottom: 0, on: { 显示等级: '是' } }),
]);
