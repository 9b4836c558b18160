/*
 * Lays out the buttons over the top of the campaign screen: the hero reward panel at the left and
 * two rows aligned to the right. The outer column starts with a part of height 1, followed by a
 * gap of resourceBarHeight, 128, so at these sizes the stack begins at 129, below the resource
 * bar. Inside it, the first row spans 0 to 104 and the second 108 to 224. Badge dots must name a
 * page of their own controller: 有 where 红点 uses noneSome, 是 in the hero panel, which uses noYes.
 */
import {
  bar,
  button,
  column,
  component,
  type Element,
  icon,
  noneSome,
  noYes,
  part,
  picture,
  row,
  shape,
  stack,
  text,
  use,
} from '#design';
import { editionPages } from '../样板/edition-pages';
import { resourceBarHeight } from './view';

/**
 * Makes a plain round button for the two rows. The badge is present unless the last argument is
 * false, as for 排行, 远征 and 世界. Within this helper, the parameter picture hides the imported
 * function of that name and is just the icon's name. Buttons with a progress bar, an item icon or
 * a timer are built as separate parts instead.
 */
const entry = (name: string, title: string, picture: string, badge = true): Element =>
  button.round(name, title, { icon: picture, badge });

/** Button of the voyages, with the collected information points below. */
const meeting = part('btn_meeting', { as: 'button', width: 66, height: 116, pages: { 红点: noneSome } }, [
  shape('roundButton', { width: 66, height: 66 }),
  icon('icon', '按钮_探索', { size: 47, left: 9.5, top: 9.5 }),
  text.outlined('奇遇', { centre: 'x', top: 60 }),
  stack({ left: -6, right: -6, top: 90, height: 24 }, [
    bar('progress', '', { height: 24 }),
    text.count('title', '0', { centre: 'both', size: 18 }),
  ]),
  shape('badgeDot', { width: 26, height: 26, right: -7, top: -7, on: { 红点: '有' } }),
]);

/** Next reward for online time. */
const online = part(
  'btn_online_reward',
  { as: 'button', width: 66, height: 104, pages: { 红点: noneSome } },
  [
    part('com_effect', { left: -27, top: -21, width: 120, height: 120, untouchable: true }, [
      picture('fx/rays', { additive: true, alpha: 0.8 }),
    ]),
    use('com_icon', 'ui://公用0组件/公用_道具_all', {
      width: 74,
      height: 74,
      left: -4,
      top: 0,
      untouchable: true,
    }),
    text.outlined('lb_timer', '可领取', { centre: 'x', top: 76, size: 20 }),
    shape('badgeDot', { width: 26, height: 26, right: -7, top: -7, on: { 红点: '有' } }),
  ],
);

/** Hero that players get for finishing a number of chapters. */
const special = part(
  'com_special_reward',
  {
    as: 'button',
    left: 12,
    top: 0,
    width: 292,
    height: 104,
    skin: 'tealPanel',
    pages: { 状态: ['不可领取', '可领取'], 红点: noYes },
  },
  [
    shape('chosen', { left: 10, top: 12, width: 80, height: 80, on: { 状态: '可领取' } }),
    use('com_icon', 'ui://公用0组件/公用_道具_all', { left: 10, top: 12, width: 80, height: 80 }),
    picture('ld_title', '', { left: 102, top: 6, width: 176, height: 36, fit: 'contain' }),
    text.onTeal('lb_desc', '通关[color=#00ff00]1[/color]章送', { left: 104, top: 40, rich: true, size: 22 }),
    bar('pb_exp', '', { left: 102, right: 14, top: 72, height: 22 }),
    text.count('lb_pb', '0/1', { left: 102, right: 14, top: 70, align: 'centre', size: 18 }),
    shape('badgeDot', { width: 26, height: 26, right: -7, top: -7, on: { 红点: '是' } }),
  ],
);

/** Buttons above the landscape of the campaign. */
export default component({ width: 720, height: 1280, pages: editionPages, userData: { isToFull: 1 } }, [
  column({ left: 0, right: 0, top: 0, gap: resourceBarHeight, live: true }, [
    part('组件_通用_全面屏适配', { height: 1 }, []),
    stack({ height: 520 }, [
      special,
      // Two rows above the fighters, to keep the enemies' path free.
      row({ right: 16, top: 0, height: 104, gap: 12, main: 'end', cross: 'start', live: true }, [
        entry('btn_clearReward', '通关', '按钮_奖励'),
        entry('btn_chapter', '章节', '按钮_宝箱'),
        entry('btn_shengXing', '升星', '升星'),
        entry('btn_rank', '排行', '按钮_排行', false),
        online,
      ]),
      row({ right: 16, top: 108, height: 116, gap: 12, main: 'end', cross: 'start', live: true }, [
        entry('btn_yuanzheng', '远征', '按钮_远征', false),
        entry('btn_starsBattle', '星辰', '按钮_星'),
        entry('btn_caoyuantiaozhan', '草原', '套马杆'),
        entry('btn_mojin', '地宫', '按钮_副本'),
        entry('btn_lord', '城主府', '按钮_君主'),
        entry('btn_worldLevel', '世界', '浑天仪', false),
        meeting,
      ]),
    ]),
  ]),
]);
