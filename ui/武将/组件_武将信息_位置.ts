import { component, icon, shape, text } from '#design';

/** Where a hero has room for a book or a weapon, or what opens the place. */
export default component({ width: 150, height: 150, pages: { 状态: ['未解锁', '未装备'] } }, [
  shape('slot', { width: 104, height: 104, centre: 'x', top: 0 }),
  icon('padlock silk', { size: 48, centre: 'x', top: 26, on: { 状态: '未解锁' } }),
  shape('plus', { width: 40, height: 40, centre: 'x', top: 32, on: { 状态: '未装备' } }),
  text.strong('lb_name', '7星解锁', { left: 0, right: 0, top: 112, align: 'centre', size: 24 }),
]);
