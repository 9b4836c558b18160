/*
 * Builds the widget above a fighter from nested parts, whose names code can look up. The name and
 * level show only on the page 是 of 触碰, and the shield with its track only on the page 有 of 护盾. The
 * side decides nothing but the shape of the life bar.
 */
import { type Element, list, part, row, shape, text } from '#design';
import { campPages, seal } from '../公用0组件/camp-seal';

/**
 * Width of a full bar. The part hp is 4 wider, 90, which leaves an edge of 2 on both sides.
 */
const barWidth = 86;

/** HP bar, camp, level, status effects and name above a fighter. */
export function hpWidget(side: 'ours' | 'theirs'): Element {
  // Shared by r_hp and g_hp, so that the two lie exactly on each other and lost life can show
  // where g_hp is shorter.
  const bar = { left: 2, top: 2, width: barWidth, height: 10 };
  return part(
    'com',
    { left: 0, top: 0, width: 120, height: 84, hidden: true, pages: { 触碰: ['否', '是'] } },
    [
      row({ centre: 'x', top: 10, gap: 6, on: { 触碰: '是' } }, [
        text.outlined('lb_name', ''),
        text.outlined('lb_level', '', { color: '#F6D585' }),
      ]),
      part('group', { left: 0, right: 0, top: 0, bottom: 0 }, [
        list('list_buff', 'ui://战斗/组件_战斗_状态图标', {
          left: 30,
          top: 36,
          width: 78,
          height: 26,
          layout: 'row',
        }),
        part('hp', { left: 26, top: 64, width: barWidth + 4, height: 20, pages: { 护盾: ['无', '有'] } }, [
          shape('lifeTrack', { left: 0, right: 0, top: 0, height: 14 }),
          shape('lifeLost', { name: 'r_hp', ...bar }),
          shape(side === 'ours' ? 'lifeOurs' : 'lifeTheirs', { name: 'g_hp', ...bar }),
          shape('lifeTrack', { left: 0, right: 0, top: 12, height: 8, on: { 护盾: '有' } }),
          shape('lifeShield', {
            name: 'b_hp',
            left: 2,
            top: 14,
            width: barWidth,
            height: 4,
            on: { 护盾: '有' },
          }),
        ]),
        part('camp', { left: 2, top: 58, width: 28, height: 28, pages: campPages }, [seal({})]),
      ]),
    ],
  );
}
