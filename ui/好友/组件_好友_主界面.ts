/*
 * Lays out the friends screen: a scene on top, an empty `tabPage` in the middle and four tabs
 * below. Each tab shows `tabOn` on its own page of 标签 and `tabOff` on the other three. A button
 * over the whole tab holds the badge, which appears on page 有 of 红点.
 */
import { button, component, type Element, noneSome, part, picture, row, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';
import { hue } from './friend-page';

/**
 * Names serve as both pages and labels, and their order numbers the buttons: 领取礼物, the second,
 * gets `btn_2`.
 */
const names = ['我的好友', '领取礼物', '申请列表', '黑名单'];
/**
 * The pages start here. The picture is 300 high, so it reaches 14 further down.
 */
const sceneHeight = 286;

/** Tab with a badge that counts new entries. */
const pageTab = (name: string, at: number): Element =>
  stack({ grow: 1, height: 104 }, [
    shape('tabOff', {
      left: 0,
      right: 0,
      top: 14,
      height: 74,
      hue,
      on: { 标签: names.filter(n => n !== name) },
    }),
    shape('tabOn', { left: -3, right: -3, top: -8, height: 96, on: { 标签: name } }),
    text.tabOff(name, {
      left: 8,
      right: 8,
      top: 31,
      height: 40,
      align: 'centre',
      size: 26,
      when: { 标签: { [name]: { style: 'tabOn', y: 20 } } },
    }),
    part(`btn_${at + 1}`, { ...inset(0), as: 'button', pages: { 红点: noneSome } }, [
      row({ skin: 'badge', right: -4, top: 2, height: 26, padding: [0, 9], live: true, on: { 红点: '有' } }, [
        text.badge('lb_num', '3'),
      ]),
    ]),
  ]);

/** Main screen for friends. */
export default component(
  {
    width: 720,
    height: 1280,
    skin: 'silk',
    hue,
    userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
  },
  [
    picture('days/peach-garden', { left: 0, top: 0, width: 720, height: 300 }),
    shape('fadeSide', { left: 0, top: 0, width: 320, height: sceneHeight, hue, alpha: 0.35 }),
    text.event('name', '桃园', { left: 22, top: 26, size: 108 }),
    part('tabPage', { left: 0, right: 0, top: sceneHeight, bottom: 104 }, []),
    shape('tabBar', { left: 0, right: 0, bottom: 0, height: 104, hue }),
    part('com_tab', { left: 110, right: 16, bottom: 0, height: 104, pages: { 标签: names } }, [
      row({ left: 0, right: 0, top: 0, bottom: 0, gap: 8 }, names.map(pageTab)),
    ]),
    button.back('btn_back', { left: 20, bottom: 15 }),
  ],
);
