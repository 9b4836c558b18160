/*
 * Lays out one entry of the server list, driven by controllers. 状态 colours the dot, others show or
 * hide the marks 最近, 推荐 and 角, and 展开 reveals a second row with the player's head, name and level,
 * directly below the first.
 */
import { component, noYes, part, row, shape, stack, text, use } from '#design';
import { serverStates, stateColours } from './server-state';

/**
 * These names recur in `on` and `when` below, so both places must change together.
 */
const pages = {
  状态: serverStates,
  进入状态: ['可进入', '不可进入'],
  推荐服务器: noYes,
  最近登录: noYes,
  角色服务器: noYes,
  展开: ['收起', '展开'],
};

/**
 * Gives the dot a colour on each page of 状态, for example #8FE0A5 on 流畅. Only 爆满 and 维护 are also
 * written out as words.
 */
const inStateColour = {
  状态: Object.fromEntries(serverStates.map(state => [state, { color: stateColours[state] }])),
};

/** A server. If the player has a character there, a button unfolds the details. */
export default component({ width: 408, pages, hug: 4 }, [
  stack({ left: 0, right: 0, top: 0, height: 74 }, [
    shape('plate'),
    part('com_btn2', { left: 0, right: 0, top: 0, bottom: 0 }, []),
    row({ left: 16, right: 16, centre: 'y', gap: 8 }, [
      text.good('•', { size: 40, when: inStateColour }),
      text.strongOnTeal('文本_区服', '1区 '),
      text.strongOnTeal('文本_名字', '函谷关', { grow: 1 }),
      ...(['爆满', '维护'] as const).map(state =>
        text.strongOnTeal(state, { size: 20, on: { 状态: state }, color: stateColours[state] }),
      ),
      text.value('最近', { size: 20, on: { 最近登录: '是' } }),
      text.good('推荐', { size: 20, on: { 推荐服务器: '是', 进入状态: '可进入' } }),
      part('com_btn1', { width: 54, height: 54, skin: 'chip', on: { 角色服务器: '是' } }, [
        text.value('角', { centre: 'both', size: 22 }),
      ]),
    ]),
  ]),
  row(
    { left: 8, right: 8, top: 74, height: 84, padding: [0, 16], gap: 14, skin: 'row', on: { 展开: '展开' } },
    [
      use('com_icon', 'ui://服务器选择/服务器_组件_玩家头像'),
      text.strong('lb_name', '青衫客', { grow: 1 }),
      text.power('lb_lv', 'LV.32'),
    ],
  ),
]);
