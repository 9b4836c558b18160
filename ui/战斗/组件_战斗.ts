/*
 * Assembles the battle's controls: status of both teams at the top, a bar 212 high at the bottom,
 * and a touch area that ends where the bar begins. The parts from the other modules are plain
 * elements that react to the pages declared here. The row with btn_leave sits at 206, so it
 * overlaps the bar's upper edge by 6 pixels. Tools, the panel `gm` and btn_record start hidden.
 */
import {
  button,
  column,
  component,
  customButton,
  icon,
  list,
  noYes,
  part,
  row,
  shape,
  stack,
  text,
} from '#design';
import { inset } from '../公用0组件/cell';
import { liveCount } from './live-count';
import { openingEffect } from './opening-effect';
import { roundPlate, tacticalHeader } from './round-plate';
import { sideOfBattle } from './side-of-battle';
import { skillBand } from './skill-band';

/**
 * skillBand refers to 显示 by this exact text.
 */
const shownOrNot = ['显示', '隐藏'];

/**
 * Imported elements depend on these names: sideOfBattle reads 同心策, roundPlate reads 伤害加深 and
 * skillBand reads 喊招左 and 喊招右. Rename a page here and there together. On 统计显示 = 否 the list of
 * heroes is visible, and 引导战场 = 是 hides the column of buttons at the right.
 */
const pages = {
  同心策: ['00', '01', '10', '11'],
  伤害加深: noYes,
  喊招左: shownOrNot,
  喊招右: shownOrNot,
  统计显示: noYes,
  引导战场: noYes,
};

/**
 * `more` is spread last, so a caller can override the skin and size or add properties, as
 * btn_record does with its page 录屏 and `hidden`.
 */
const smallButton = (name: string, picture: string, more = {}) =>
  part(name, { as: 'button', skin: 'tealPanel', width: 66, height: 52, ...more }, [
    icon(picture, { size: 36, centre: 'both' }),
  ]);

/** Locked until the player reaches the required progress. */
const speedButton = customButton('btn_speed', { height: 64, pages: { 解锁: noYes } }, [
  shape('secondary', { ...inset(0), when: { 解锁: { 否: { skin: 'disabled' } } } }),
  text.secondary('title', '加速', {
    centre: 'both',
    margin: [0, 0, 4, 0],
    when: { 解锁: { 否: { style: 'disabled' } } },
  }),
  icon('锁', { size: 26, right: 6, top: 2, on: { 解锁: '否' } }),
]);

/** A button for developers. */
const tool = (name: string, title: string, left: number) =>
  part(name, { as: 'button', skin: 'pill', left, bottom: 222, width: 60, height: 40, hidden: true }, [
    text.outlined('title', title, { centre: 'both', size: 20 }),
  ]);

/** Controls and status above a battle. */
export default component({ width: 720, height: 1280, pages }, [
  button.ghost('com_touch', { left: 0, right: 0, top: 0, bottom: 212 }),
  column({ left: 0, right: 0, top: 0, live: true }, [
    part('组件_通用_全面屏适配', { height: 1 }, []),
    stack({ height: 336, margin: [4, 0, 0, 0] }, [
      ...sideOfBattle('L'),
      ...sideOfBattle('R'),
      ...roundPlate,
      tacticalHeader,
      skillBand('L'),
      skillBand('R'),
    ]),
  ]),
  stack({ left: 0, right: 0, bottom: 0, height: 212, skin: 'tabBar' }, [
    list('list_hero', 'ui://战斗/组件_战斗_己方武将', {
      left: 16,
      top: 32,
      width: 530,
      height: 160,
      layout: 'row',
      gap: 10,
      on: { 统计显示: '否' },
    }),
    liveCount,
    // Hidden in the battle of the tutorial.
    column({ right: 16, top: 14, width: 142, gap: 6, live: true, on: { 引导战场: '否' } }, [
      speedButton,
      // Styled inconspicuously: it only serves players who want to skip the rest.
      customButton('btn_end', { skin: 'tealPanel', height: 56 }, [
        text.name('title', '结束', { centre: 'both', size: 26 }),
      ]),
      row({ gap: 10, live: true }, [smallButton('btn_tips', '统计'), smallButton('btn_buff', '增益')]),
    ]),
  ]),
  // Between the two rows of fighters, on the edge of the bar.
  row({ left: 190, right: 170, bottom: 206, main: 'between' }, [
    customButton('btn_leave', { skin: 'tealPanel', width: 104, height: 52 }, [
      text.name('title', '离开', { centre: 'both', size: 24 }),
    ]),
    smallButton('btn_record', '录像', { pages: { 录屏: noYes }, hidden: true }),
  ]),
  tool('btn_test0', '震屏', 16),
  tool('btn_test1', '坐标', 84),
  tool('btn_gift', '礼包', 152),
  part('gm', { left: 16, bottom: 270, width: 200, height: 44, skin: 'pill', hidden: true }, [
    text.outlined('posX', '0', { left: 20, centre: 'y' }),
    text.outlined('posY', '0', { left: 110, centre: 'y' }),
  ]),
  openingEffect,
]);
