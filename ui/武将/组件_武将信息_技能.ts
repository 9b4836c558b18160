/*
 * Shows a skill's icon beside its name and level. When locked, the icon turns grey and a lock
 * covers its middle: both are centred at 32, 41.
 */
import { column, component, noYes, picture, shape, text } from '#design';

export default component({ width: 168, height: 82, pages: { 解锁: noYes } }, [
  picture('com_skill_icon', '技能_攻击', {
    width: 64,
    height: 64,
    left: 0,
    top: 9,
    when: { 解锁: { 否: { grayed: true } } },
  }),
  shape('lock', { width: 40, height: 40, left: 12, top: 21, on: { 解锁: '否' } }),
  column({ left: 70, right: 6, centre: 'y', gap: 4 }, [
    text.strong('lb_name', '银枪破阵', { self: 'stretch', size: 22, fit: 'shrink' }),
    text.second('lb_lv', '5级', { size: 22 }),
  ]),
]);
