import { type Element, row, text } from '#design';
import type { ShownOn } from '#design/element';

/** Label that replaces the upgrade button at the maximum level. */
export const fullyGrown = (on: ShownOn): Element =>
  row({ centre: 'both', height: 52, skin: 'pill', padding: [0, 26], on }, [
    text.value('已达最高等级', { size: 27 }),
  ]);
