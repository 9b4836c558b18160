/*
 * Lays out the page of incoming requests, with buttons to reject or accept all of them at once.
 * The controller 状态 brings in the empty note on its page 无申请.
 */
import { button, component, row, shape } from '#design';
import { emptyListNote, hue, limit, pageSize, playerList } from './friend-page';

/**
 * Neither button is bound to 状态, so both stay in the layout when there are no requests.
 */
export default component({ ...pageSize, pages: { 状态: ['有申请', '无申请'] } }, [
  shape('strip', { left: 0, right: 0, top: 0, height: 60, hue }),
  row({ left: 24, top: 8, height: 44 }, [limit('申请')]),
  playerList(112, 60),
  ...emptyListNote('暂时无人来访', { on: { 状态: '无申请' } }),
  shape('strip', { left: 0, right: 0, bottom: 0, height: 106, hue }),
  row({ left: 16, right: 16, bottom: 14, height: 80, gap: 20, main: 'centre' }, [
    button.second('btn_one_reject', '全部拒绝', { size: 'middle', width: 250, height: 76 }),
    button('btn_one_agree', '全部同意', { size: 'middle', width: 320, height: 80 }),
  ]),
]);
