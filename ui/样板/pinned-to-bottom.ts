import { type Element, stack } from '#design';

/** Keeps elements at the lower edge of taller displays. Positions are those of the standard height. */
export const pinnedToBottom = (children: readonly Element[]): Element =>
  stack({ left: 0, right: 0, bottom: 0, height: 1280 }, children);
