import { type Element, stack, text } from '#design';

/** Label with the unlock condition of a locked slot. */
export const condition = (name: string, place: object): Element =>
  stack({ height: 27, skin: 'slotLabel', ...place }, [
    text.smallOnTeal(name, '100级解锁', {
      left: 1,
      right: 1,
      centre: 'y',
      size: 18,
      align: 'centre',
      fit: 'shrink',
      color: '#F6D585',
    }),
  ]);
