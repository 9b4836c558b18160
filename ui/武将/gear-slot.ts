import { button, type Element, icon, part, shape, text } from '#design';
import { inside } from '../公用0组件/cell';

const side = 80;

/** Where a hero wears something: what belongs there, or what opens the place. Code finds its key as `btn_…` in it. */
export function gearSlot(name: string, kind: string, place: object): Element {
  return part(`com_${name}`, { width: side, height: side, ...place, pages: { 状态: ['未解锁', '已解锁'] } }, [
    shape('slot', inside(0)),
    icon(kind, { size: 48, centre: 'both', alpha: 0.55, on: { 状态: '已解锁' } }),
    icon('padlock silk', { size: 38, centre: 'x', top: 8, on: { 状态: '未解锁' } }),
    text.count('lb_lock', '100级解锁', {
      left: -4,
      right: -4,
      bottom: 6,
      height: 26,
      size: 18,
      align: 'centre',
      fit: 'shrink',
      on: { 状态: '未解锁' },
    }),
    button.ghost(`btn_${name}`, inside(0)),
  ]);
}
