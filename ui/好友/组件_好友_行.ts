/*
 * Serves as the single row for the different friend lists, so that they share one look. Head,
 * name, power and online state are bound to no page and always stay, while the controller 状态
 * selects the buttons: two for friends, gifts and requests, one for deleting, the blacklist and
 * adding.
 */
import { button, component, icon, row, stamp, text, use } from '#design';
import { friendButton } from './friend-button';

/**
 * Each button refers to its page by one of these strings, so a renamed page must be renamed there
 * too. The stamp st_applied belongs to no page and starts hidden; changing 状态 alone does not
 * reveal it.
 */
const pages = ['我的好友', '删除好友', '领取礼物', '申请列表', '黑名单', '添加好友'];

/** A player with the buttons that each page needs. */
export default component({ width: 664, height: 120, skin: 'row', pages: { 状态: pages } }, [
  use('com_head', 'ui://公用0组件/公用_组件_玩家头像_level', { left: 16, top: 14, width: 92, height: 92 }),
  text.strong('lb_name', '拔山客', { left: 126, width: 286, top: 14, height: 38, size: 27 }),
  row({ left: 126, top: 54, height: 28, gap: 4, live: true }, [
    icon('战力', { size: 26 }),
    text.power('lb_power', '战力:14628000', { size: 21 }),
  ]),
  row({ left: 126, top: 84, height: 28, skin: 'barTrack', padding: [0, 12], live: true }, [
    text.good('lb_player_state', '在线', { size: 20 }),
  ]),
  friendButton('btn_private_chat', '私聊', 1, '我的好友'),
  friendButton('btn_give_gift', '赠送', 0, '我的好友', true),
  button.danger('btn_del', '删除', {
    width: 116,
    height: 60,
    right: 16,
    centre: 'y',
    on: { 状态: '删除好友' },
  }),
  friendButton('btn_return_gift', '回赠', 1, '领取礼物'),
  friendButton('btn_get_gift', '领取', 0, '领取礼物', true),
  friendButton('btn_reject', '拒绝', 1, '申请列表'),
  friendButton('btn_agree', '同意', 0, '申请列表', true),
  button.second('btn_remove_blacklist', '移出', {
    width: 132,
    height: 60,
    right: 16,
    centre: 'y',
    on: { 状态: '黑名单' },
  }),
  button('btn_apply', '加好友', { width: 132, height: 60, right: 16, centre: 'y', on: { 状态: '添加好友' } }),
  stamp('st_applied', '已申请', { right: 22, centre: 'y', hidden: true }),
]);
