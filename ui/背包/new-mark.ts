import { type Element, part, text } from '#design';

/** Marks new goods and the tabs that contain them. */
export function newMark(place: object): Element {
  return part('新', { width: 30, height: 26, skin: 'tag', quality: 'red', untouchable: true, ...place }, [
    text.badge('新', { centre: 'both' }),
  ]);
}
