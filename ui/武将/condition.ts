import { type Element, stack, text } from '#design';

/** What opens a place that is still locked, on a plate across it. */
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
