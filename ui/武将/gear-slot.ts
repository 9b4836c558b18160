import { button, type Element, icon, part, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';
import { condition } from './condition';

const side = 80;

interface SlotOptions {
  /** Icon of the empty slot. */
  icon: string;
  /** Controller with the pages 已解锁 and 未解锁. Default: the slot is always unlocked. */
  lock?: string;
  /** Whether gear in this slot can be refined and smelted. */
  hasLevels?: boolean;
}

/** A gear slot of a hero. Code finds `com_…`, `icon_…_add_…` and `btn_…` by the kind of gear and the number. */
export function gearSlot(
  kind: string,
  at: number,
  { icon: picture, lock, hasLevels }: SlotOptions,
  place: object,
): Element {
  const closed = lock && { on: { [lock]: '未解锁' } };
  return stack({ width: side, height: side, ...place }, [
    shape('slot', inset(0)),
    icon(picture, { size: 48, centre: 'both', alpha: 0.55, ...(lock && { on: { [lock]: '已解锁' } }) }),
    ...(closed
      ? [
          icon('锁', { size: 38, centre: 'x', top: 9, ...closed }),
          condition(`lb_lock_${kind}_${at}`, { left: -5, right: -5, bottom: 2, ...closed }),
        ]
      : []),
    use(`com_${kind}_${at}`, 'ui://公用0组件/公用_道具_all', {
      ...inset(0),
      hidden: true,
      untouchable: true,
    }),
    ...(hasLevels ? [levels(`com_lv_${at}`)] : []),
    shape('plus', {
      name: `icon_${kind}_add_${at}`,
      width: 34,
      height: 34,
      right: -8,
      top: -8,
      hidden: true,
      untouchable: true,
    }),
    button.ghost(`btn_${kind}_${at}`, inset(0)),
  ]);
}

/** Smelting and refining levels of a slot. */
const levels = (name: string): Element =>
  part(name, { ...inset(0), hidden: true, untouchable: true }, [
    level('组件_熔炼等级', '熔{lv=3}', 'red', { left: -10, top: -6 }),
    level('组件_精炼等级', '+12', 'orange', { right: -6, bottom: -6 }),
  ]);

const level = (name: string, label: string, quality: 'orange' | 'red', place: object): Element =>
  part(name, { width: 48, height: 26, skin: 'honour', quality, ...place }, [
    text.count('文本_等级', label, { centre: 'both', size: 18 }),
  ]);

/** Slot for a badge or tally. `com_badge` shows it, `btn_badge` opens its window. */
export const honourSlot = (name: string, iconName: string, place: object): Element =>
  part(
    name,
    { width: 72, height: 72, pages: { 未解锁: ['否', '是'], 红点: ['无', '有'] }, hidden: true, ...place },
    [
      shape('slot', inset(0)),
      icon(iconName, { size: 44, centre: 'both', alpha: 0.55, on: { 未解锁: '否' } }),
      icon('锁', { size: 34, centre: 'x', top: 8, on: { 未解锁: '是' } }),
      condition('text_unlock', { left: -5, right: -5, bottom: 0, on: { 未解锁: '是' } }),
      use('com_badge', 'ui://公用0组件/公用_道具_all', { ...inset(0), hidden: true, untouchable: true }),
      shape('badgeDot', { width: 26, height: 26, top: -7, right: -7, on: { 红点: '有' } }),
      button.ghost('btn_badge', inset(0)),
    ],
  );
