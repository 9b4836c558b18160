/*
 * Lays out the page for the player's own friends: a strip with the limit and the friendship
 * points, the shared list, and a strip of actions. The controller 删除中 shows either btn_del or
 * btn_deleting, so the two never stand in the row together.
 */
import { button, check, component, emptyNote, noYes, row, shape, text } from '#design';
import { friendshipPoints, hue, limit, pageSize, playerList } from './friend-page';

/**
 * The top strip is 60 high and the bottom one 106; playerList gets 60 and 112, so these numbers
 * have to change together.
 */
export default component({ ...pageSize, pages: { 删除中: noYes } }, [
  shape('strip', { left: 0, right: 0, top: 0, height: 60, hue }),
  row({ left: 24, right: 24, top: 8, height: 44, main: 'between' }, [limit('好友'), friendshipPoints]),
  playerList(112, 60),
  emptyNote('还没有好友，去结识几位英雄吧', { name: 'lb_empty', top: 420, centre: 'x' }),
  shape('strip', { left: 0, right: 0, bottom: 0, height: 106, hue }),
  check('tg', '', { left: 20, bottom: 36, width: 34, height: 34 }),
  text.onTeal('只看在线', { left: 64, bottom: 36, height: 34, size: 23 }),
  row({ right: 16, bottom: 18, width: 480, height: 72, gap: 10, main: 'end', live: true }, [
    button.second('btn_del', '删除', { width: 122, height: 66, on: { 删除中: '否' } }),
    button.second('btn_deleting', '完成', { width: 122, height: 66, on: { 删除中: '是' } }),
    button.second('btn_add', '加好友', { width: 152, height: 66 }),
    button('btn_one_give_gift', '一键赠送', { width: 182, height: 70 }),
  ]),
]);
