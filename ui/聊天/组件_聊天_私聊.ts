import { button, component, list, noYes, picture, shape, text } from '#design';
import { campFire } from './camp-fire';

/** Private chats. If there are none, a button leads to other players. */
export default component({ width: 720, height: 1092, pages: { 没有记录: noYes } }, [
  campFire(104),
  list('list_mid', 'ui://聊天/组件_聊天_私聊_行', {
    left: 16,
    right: 16,
    top: 0,
    bottom: 112,
    gap: 8,
    padding: [16, 0, 16, 0],
    on: { 没有记录: '否' },
  }),
  picture('days/dove', { centre: 'x', top: 96, width: 304, height: 232, on: { 没有记录: '是' } }),
  text.second('找位好友，说说军中事', { centre: 'x', top: 350, size: 28, on: { 没有记录: '是' } }),
  shape('strip', { left: 0, right: 0, bottom: 0, height: 104 }),
  button('btn_add_chat', '找好友聊天', { size: 'middle', width: 360, centre: 'x', bottom: 10 }),
]);
