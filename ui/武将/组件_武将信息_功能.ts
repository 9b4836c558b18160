/*
 * Lays out one gear button whose icon and title follow the page 类型, while 解锁 greys the icon and
 * shows the condition.
 */
import { component, icon, noneSome, noYes, shape, text } from '#design';
import { condition } from './condition';

/**
 * Each kind serves as page name, icon name and title at once. `inKind` maps all seven, for example
 * 战马 to `{ icon: '战马' }`.
 */
const kinds = ['羁绊', '战马', '宝珠', '副将', '灵饰', '宝石', '熔炼'];
const inKind = <Change>(change: (kind: string) => Change) => ({
  类型: Object.fromEntries(kinds.map(kind => [kind, change(kind)])),
});

/** Button to another kind of gear, with its unlock condition. */
export default component({ width: 98, height: 96, pages: { 类型: kinds, 红点: noneSome, 解锁: noYes } }, [
  icon('icon', '羁绊', {
    size: 58,
    centre: 'x',
    top: 4,
    when: { ...inKind(kind => ({ icon: kind })), 解锁: { 否: { grayed: true, alpha: 0.45 } } },
  }),
  condition('lb_lock', { left: 6, right: 6, top: 30, on: { 解锁: '否' } }),
  text.name('title', '羁绊', { centre: 'x', bottom: 2, size: 22, when: inKind(kind => ({ text: kind })) }),
  shape('badgeDot', { width: 26, height: 26, right: 6, top: -2, on: { 红点: '有' } }),
]);
