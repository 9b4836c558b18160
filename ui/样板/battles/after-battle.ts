import { type Element, picture } from '#design';
import type { ShownOn } from '#design/element';

const along = { left: 0, bottom: 0, width: 720, height: 430 };

/** The own army along the lower edge of a victory. */
export const cheeringArmy = (on?: ShownOn): Element =>
  picture('ground/cheering-army', { ...along, ...(on && { on }) });

/** What a defeat leaves lying in its place. */
export const lostField = (on?: ShownOn): Element =>
  picture('ground/lost-field', { ...along, ...(on && { on }) });
