/*
 * Builds a panel of four slots in two rows, shown on page 是 of 天书奇策. Each slot is a part with its
 * own 已解锁 and 已装备, so the slots change independently.
 */
import { button, column, type Element, icon, noYes, part, row, shape, text } from '#design';
import { inset } from '../公用0组件/cell';

/**
 * The keys serve three times in `slot`: as pages of 星星, as the pages that show the stars, and as
 * the choice of skin. Page 0 is added there and shows no stars.
 */
const starPages = {
  '1': { skin: 'stars1' },
  '2': { skin: 'stars2' },
  '3': { skin: 'stars3' },
  '4': { skin: 'stars4' },
  '5': { skin: 'stars5' },
} as const;

/** Slot for a stratagem, or its unlock condition. */
function slot(number: number): Element {
  // Locked shows the lock and `lb_unlock`; unlocked but empty shows the plus; equipped shows icon
  // and stars. The last two test 已装备 alone, so a locked slot must have it on 否, or they would
  // overlap the lock.
  return part(`comQiCe${number}`, { width: 126, height: 44, pages: { 已解锁: noYes, 已装备: noYes } }, [
    shape('slot', { width: 44, height: 44, left: 0, top: 0 }),
    icon('锁', { size: 26, left: 9, top: 9, alpha: 0.6, on: { 已解锁: '否' } }),
    shape('plus', { width: 24, height: 24, left: 10, top: 10, on: { 已解锁: '是', 已装备: '否' } }),
    icon('icon', '', { size: 36, left: 4, top: 4, on: { 已装备: '是' } }),
    text.smallOnTeal('lb_unlock', '', {
      left: 48,
      right: 0,
      centre: 'y',
      fit: 'shrink',
      on: { 已解锁: '否' },
    }),
    part(
      'com_star',
      {
        left: 48,
        top: 14,
        width: 75,
        height: 15,
        on: { 已装备: '是' },
        pages: { 星星: ['0', ...Object.keys(starPages)] },
      },
      [shape('stars1', { ...inset(0), on: { 星星: Object.keys(starPages) }, when: { 星星: starPages } })],
    ),
  ]);
}

/** The four stratagems of the sky book. */
export function stratagemSlots(place: object): Element {
  // The ghost button spans the whole panel, so the slots need no buttons of their own.
  return column({ ...place, skin: 'tealPanel', padding: 8, gap: 6, on: { 天书奇策: '是' } }, [
    row({ gap: 6 }, [slot(1), slot(2)]),
    row({ gap: 6 }, [slot(3), slot(4)]),
    button.ghost('按钮_更换', inset(0)),
  ]);
}
