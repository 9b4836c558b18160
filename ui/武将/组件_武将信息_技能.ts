import { column, component, noYes, picture, shape, text } from '#design';

/** One of a hero's skills. */
export default component({ width: 224, height: 82, pages: { 解锁: noYes } }, [
  picture('com_skill_icon', '技能_攻击', {
    width: 82,
    height: 82,
    left: 0,
    top: 0,
    when: { 解锁: { 否: { grayed: true } } },
  }),
  shape('lock', { width: 44, height: 44, left: 19, top: 19, on: { 解锁: '否' } }),
  column({ left: 92, right: 0, centre: 'y', gap: 4 }, [
    text.strong('lb_name', '银枪破阵', { self: 'stretch', size: 24, fit: 'shrink' }),
    text.second('lb_lv', '5级', { size: 22 }),
  ]),
]);
