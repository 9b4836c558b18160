/*
 * Lays out the page of received gifts, with their number and the friendship points above the list
 * and one button below that collects everything. The controller 状态 brings in the empty note on
 * 无赠礼.
 */
import { button, component, row, shape, text } from '#design';
import { emptyListNote, friendshipPoints, hue, pageSize, playerList } from './friend-page';

/**
 * The number 3 in lb_gift_num is sample text.
 */
export default component({ ...pageSize, pages: { 状态: ['有赠礼', '无赠礼'] } }, [
  shape('strip', { left: 0, right: 0, top: 0, height: 60, hue }),
  row({ left: 24, right: 24, top: 8, height: 44, main: 'between' }, [
    row({ height: 44, gap: 10 }, [text.onTeal('待领取'), text.value('lb_gift_num', '3', { size: 25 })]),
    friendshipPoints,
  ]),
  playerList(112, 60),
  ...emptyListNote('礼尚往来，先给好友送一份吧', { on: { 状态: '无赠礼' } }),
  shape('strip', { left: 0, right: 0, bottom: 0, height: 106, hue }),
  button('btn_one_get', '一键领取', { size: 'middle', width: 380, height: 80, centre: 'x', bottom: 12 }),
]);
