import { type Element, picture } from '#design';
import type { ShownOn } from '#design/element';

const along = { left: 0, bottom: 0, width: 720, height: 430 };

/** The player's army along the lower edge of the screen, for victories. */
export const cheeringArmy = (on?: ShownOn): Element =>
  picture('ground/cheering-army', { ...along, ...(on && { on }) });

/** An abandoned battlefield along the lower edge of the screen, for defeats. */
export const lostField = (on?: ShownOn): Element =>
  picture('ground/lost-field', { ...along, ...(on && { on }) });
