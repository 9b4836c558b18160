/*
 * Builds a panel with a title, a button and a scrolling box, whose inner part pos is empty here.
 * The page group 类型 switches the title between damage and healing.
 */
import { button, type Element, part, row, text } from '#design';

const countRowHeight = 36;
/**
 * Four rows of 36 make the box 144 high, so it ends at 186 within the panel's 190.
 */
const rowsSeen = 4;

/** Ranking of the player's team by damage or healing during a battle. */
export const liveCount: Element = part(
  'com_count',
  { left: 16, top: 12, width: 530, height: 190, pages: { 类型: ['伤害', '治疗'] }, on: { 统计显示: '是' } },
  [
    row({ left: 0, right: 0, top: 0, height: 40, main: 'between' }, [
      text.value('lb_kind', '伤害排行', { grow: 1, when: { 类型: { 治疗: { text: '治疗排行' } } } }),
      button.link('btn_tab', '切换', {}),
    ]),
    part('com_box', { left: 0, right: 0, top: 42, height: rowsSeen * countRowHeight, overflow: 'scroll-y' }, [
      part('pos', { left: 0, right: 0, top: 0, bottom: 0 }, []),
    ]),
  ],
);
