/*
 * Composes the upper half of the screen as a flat list of elements, from the background to the
 * power row. Later elements lie above earlier ones, so the backdrop comes first, then the hero,
 * then flags, gear and buttons. The controller 标签 decides what is visible: most conditions use the
 * light or dark pages, while gear and the button for dressing also stay on 神兵. A second
 * controller, 锁定, swaps the two lock buttons, which share one place.
 */
import { button, clip, column, type Element, icon, part, picture, row, shape, stack, text } from '#design';
import { campSeal } from '../公用0组件/camp-seal';
import { inset } from '../公用0组件/cell';
import { gearSlot, honourSlot } from './gear-slot';
import { starRow } from './star-row';

/** Pages of 标签 with a dark and with a light background. */
export const darkPages = ['兵书', '神兵'];
/**
 * Badges, title and landscape appear on these pages. A new page has to join this list or
 * `darkPages`, or it gets neither the landscape nor the dark page's halo and fade.
 */
export const lightPages = ['培养', '升星'];

/**
 * Meant to be spread into an element's options. It sets `on`, so an element that uses it can't
 * have another `on` beside it: the later one would replace the earlier.
 */
const dark = { on: { 标签: darkPages } };
/**
 * Stretches an element over the full width of its parent. The height still has to come from the
 * element's own options.
 */
const wide = { left: 0, right: 0 };

/** Upper half of a hero's screen: his picture, name, gear and buttons. */
export const heroScene = (): Element[] => [
  ...backdrop(),
  ...himself(),
  nameFlag(),
  column({ left: 12, top: 336, width: 116, gap: 12, cross: 'centre' }, [
    row({ height: 40, skin: 'pill', gap: 4, padding: [0, 16, 0, 8], live: true }, [
      icon('img_job', '职业_攻击', { size: 30 }),
      text.name('lb_job', '猛将', { size: 22 }),
    ]),
    button.round('btn_skin', '皮肤', { badge: true }),
    button.round('btn_one_equip', '一键穿戴', { on: { 标签: ['培养', '升星', '神兵'] } }),
    button.round('btn_title', '称号', { icon: '桂冠', on: { 标签: lightPages } }),
  ]),
  stack({ right: 80, top: 18, width: 52, height: 52 }, [
    smallButton('btn_lock', '开锁', { ...inset(0), on: { 锁定: '否' } }),
    smallButton('btn_unlock', '锁', { ...inset(0), on: { 锁定: '是' } }),
  ]),
  smallButton('btn_setting', '设置', { right: 16, top: 18 }),
  ...gear(),
  ...honours(),
  starRow('com_star', 40, { left: 130, width: 460, bottom: 658 }),
  power(),
];

/** Background: the camp's landscape on light pages, darkness and glow on the others. */
const backdrop = (): Element[] => [
  picture('scene', '阵营立绘背景_蜀', {
    ...wide,
    top: 0,
    bottom: 564,
    fit: 'cover',
    on: { 标签: lightPages },
  }),
  shape('night', { ...inset(0), on: { 标签: '神兵' } }),
  shape('night', { ...inset(0), hue: 38, on: { 标签: '兵书' } }),
  shape('aura', { ...wide, bottom: 530, height: 720, alpha: 0.55, quality: 'green', on: { 标签: '神兵' } }),
  shape('aura', { ...wide, bottom: 530, height: 720, alpha: 0.6, quality: 'orange', on: { 标签: '兵书' } }),
  shape('ring', { left: 68, bottom: 578, width: 584, height: 600, on: { 标签: '神兵' } }),
  shape('halo', { left: 110, bottom: 648, width: 500, height: 500, alpha: 0.6, ...dark }),
];

/** The hero's picture. Animated heroes use `dg_pos` in its place. */
const himself = (): Element[] => [
  picture('img_hero', '武将_立绘_赵云', {
    ...wide,
    bottom: 540,
    height: 740,
    pivot: [0.5, 1],
    untouchable: true,
  }),
  part('anim_hero', { ...wide, bottom: 0, height: 1280, untouchable: true }, [
    part('dg_pos', { left: 360, top: 780, width: 1, height: 1, scale: [1.6, 1.6] }, []),
  ]),
  clip('effCom', 'fx/level-up', {
    left: 360,
    bottom: 560,
    width: 1,
    height: 1,
    hidden: true,
    untouchable: true,
    scale: [3, 3],
  }),
  shape('fadeBottom', { ...wide, bottom: 522, height: 238, untouchable: true, ...dark }),
];

/** Name of the hero, with his camp. */
const nameFlag = (): Element =>
  stack({ left: 18, top: -30, width: 104, height: 352, skin: 'nameFlag', quality: 'orange' }, [
    campSeal(46, { centre: 'x', top: 40 }),
    text.skill('title', '赵云', {
      left: 7,
      width: 90,
      top: 90,
      height: 216,
      size: 70,
      fit: 'wrap',
      align: 'centre',
    }),
  ]);

/**
 * `place` is spread last, so it can override the size of 52 × 52. The lock buttons use this with
 * `inset(0)` to fill their stack. Their icons show the present state, not the action: `btn_lock`
 * has the open lock and is visible while 锁定 is 否.
 */
function smallButton(name: string, iconName: string, place: object): Element {
  return part(name, { as: 'button', width: 52, height: 52, ...place }, [
    shape('roundButton', inset(0)),
    icon(iconName, { size: 32, centre: 'both' }),
  ]);
}

/**
 * `at` runs through both kinds and sets the height on the screen, while `number` starts again at 1
 * for each kind and goes into the names. The first rune is at index 4, so its top is 92 + 88 × 4 =
 * 444, and its parts are called `com_rune_1` and `btn_rune_1`. The name `com_lv_…` lacks the kind,
 * so giving `hasLevels` to runes too would produce the same name twice. Runes have a lock
 * controller each; equipment has none and is always open.
 */
const gear = (): Element[] =>
  (
    [
      ['equip', 1, { icon: '装备_剑', hasLevels: true }],
      ['equip', 2, { icon: '装备_印', hasLevels: true }],
      ['equip', 3, { icon: '装备_甲', hasLevels: true }],
      ['equip', 4, { icon: '装备_镯', hasLevels: true }],
      ['rune', 1, { icon: '天命', lock: '装备格左' }],
      ['rune', 2, { icon: '天命', lock: '装备格右' }],
    ] as const
  ).map(([kind, number, options], at) =>
    gearSlot(kind, number, options, { right: 16, top: 92 + 88 * at, on: { 标签: ['培养', '升星', '神兵'] } }),
  );

/** Badge, tally and title of the hero. */
const honours = (): Element[] => [
  honourSlot('徽章', '徽章', { right: 108, top: 96, on: { 标签: lightPages } }),
  honourSlot('icon_catilla', '虎符', { right: 108, top: 184, on: { 标签: lightPages } }),
  shape('honour', {
    name: 'board_title',
    left: 8,
    width: 196,
    top: 380,
    height: 46,
    quality: 'red',
    hidden: true,
    untouchable: true,
  }),
  ...['img_title', 'img_icon'].map(name =>
    picture(name, '', {
      left: 14,
      width: 184,
      top: 382,
      height: 42,
      fit: 'contain',
      untouchable: true,
      on: { 标签: lightPages },
    }),
  ),
];

/** Power of the hero, between the buttons for the previous and next one. */
const power = (): Element =>
  row({ left: 120, width: 480, bottom: 580, height: 76, main: 'centre', gap: 18 }, [
    button.previous('btn_left'),
    row({ skin: 'plate', height: 52, gap: 8, padding: [0, 18, 0, 10], live: true }, [
      icon('战力', { size: 42 }),
      text.value('lb_power', '0', { size: 34 }),
      text.good('lb_power_add', '+1,280', { hidden: true }),
    ]),
    button.next('btn_right'),
  ]);
