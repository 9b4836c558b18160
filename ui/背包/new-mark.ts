import { type Element, part, text } from '#design';

/** Marks goods that the player has not looked at yet, and the pages where they lie. */
export function newMark(place: object): Element {
  return part('新', { width: 30, height: 26, skin: 'tag', quality: 'red', untouchable: true, ...place }, [
    text.badge('新', { centre: 'both' }),
  ]);
}
