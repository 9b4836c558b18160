/*
 * Lays out the screen in layers: sky and star picture, ring and halo, hero, a fade over his lower
 * part, then the four stars, the header buttons and the bottom panel. `star` turns an index into
 * name and place: 0 and 1 become `com_star1` and `com_star2`, 26 from the left and right edges at
 * 838, while 2 and 3 sit 10 from the edges at 612. The page 满级 switches the panel: on 否 it shows
 * the next value, the required material and `btn_awake`; on 是 `fullyGrown` takes the button's
 * place in the same stack.
 */
import { button, column, component, list, noYes, part, picture, row, shape, stack, text, use } from '#design';
import { skyAbove } from '../星辰命格/night-sky';
import { gearScreen, heroBar } from '../样板/gear/hero-bar';
import { fateHue } from './fate-sky';
import { fullyGrown } from './fully-grown';

/**
 * Spread into a placement, this pins both sides to the edges, so no width is given. The hero
 * picture, the animation layer and the fade share it and stay aligned on any width. `dg_pos` does
 * not stretch with them: its `left` of 360 is the middle only while the layer is 720 wide.
 */
const wide = { left: 0, right: 0 };

/** One of the four stars, two on each side of the hero. */
const star = (at: number) =>
  use(`com_star${at + 1}`, 'ui://武将/组件_武将_觉醒_星', {
    [at % 2 ? 'right' : 'left']: at < 2 ? 26 : 10,
    bottom: at < 2 ? 838 : 612,
  });

/** Main screen for a hero's stars of fate. */
export default component(
  { ...gearScreen, skin: 'store', hue: fateHue, pages: { 不在阵中: noYes, 满级: noYes } },
  [
    skyAbove(1280),
    picture('field-map/stars', { left: -14, bottom: 492, width: 748, height: 789 }),
    shape('ring', { left: 88, bottom: 600, width: 544, height: 560, alpha: 0.8 }),
    shape('halo', { left: 110, bottom: 640, width: 500, height: 500, alpha: 0.5 }),
    picture('img_hero', '武将_立绘_赵云', {
      ...wide,
      bottom: 500,
      height: 720,
      pivot: [0.5, 1],
      untouchable: true,
    }),
    part('anim_hero', { ...wide, bottom: 0, height: 1280, untouchable: true }, [
      part('dg_pos', { left: 360, top: 820, width: 1, height: 1, scale: [1.6, 1.6] }, []),
    ]),
    shape('fadeBottom', { ...wide, bottom: 488, height: 250, hue: fateHue, untouchable: true }),
    ...[0, 1, 2, 3].map(star),
    row({ left: 24, top: 18, height: 68, gap: 16 }, [
      text.title('星命', { size: 52 }),
      button.help('btn_help'),
    ]),
    row({ right: 16, top: 16, gap: 10 }, [
      button.round('btn_attr', '属性', { icon: '统计' }),
      button.round('btn_skill', '星技', { icon: '星' }),
    ]),
    row({ centre: 'x', bottom: 528, height: 52, skin: 'plate', padding: [0, 20, 0, 20], live: true }, [
      text.value('lb_total', '星命 5级', { size: 30 }),
    ]),

    column({ left: 16, right: 16, bottom: 122, height: 392, gap: 6 }, [
      stack({ height: 252, skin: 'sunk' }, [
        row({ left: 18, right: 18, top: 10, height: 48, gap: 14 }, [
          text.value('lb_name', '破军星', { size: 34 }),
          text.onTeal('lb_lv', '2级', { grow: 1, size: 26 }),
          text.onTeal('lb_now', '攻击+8%', { size: 26 }),
          text.good('lb_next', '攻击+12%', { size: 26, on: { 满级: '否' } }),
        ]),
        shape('thread', { left: 18, right: 18, top: 62, height: 2 }),
        list('list_extra', 'ui://武将/组件_武将_觉醒_附加', {
          left: 10,
          right: 10,
          top: 72,
          bottom: 8,
          layout: 'row',
          align: 'centre',
          gap: 8,
        }),
      ]),
      text.secondOnTeal('lb_need', '需1名5星同阵营武将', { self: 'centre', size: 23, on: { 满级: '否' } }),
      row({ height: 96, gap: 14 }, [
        button.second('btn_refine', '洗炼', { size: 'middle', width: 190, height: 92 }),
        stack({ grow: 1, height: 96 }, [
          fullyGrown({ 满级: '是' }),
          button('btn_awake', '觉醒', {
            size: 'big',
            width: 484,
            centre: 'x',
            top: 2,
            height: 92,
            on: { 满级: '否' },
          }),
        ]),
      ]),
    ]),
    heroBar(),
  ],
);
