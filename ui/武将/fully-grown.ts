import { type Element, row, text } from '#design';
import type { ShownOn } from '#design/element';

/** Stands in the place of the key when there is nothing left to raise. */
export const fullyGrown = (on: ShownOn): Element =>
  row({ centre: 'both', height: 52, skin: 'pill', padding: [0, 26], on }, [
    text.value('已达最高等级', { size: 27 }),
  ]);
