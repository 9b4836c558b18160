import { type Element, part, text } from '#design';

/** Mark beside the winner of a battle. */
export const wonMark = (place: object): Element =>
  part('', { width: 46, height: 42, skin: 'tag', quality: 'orange', ...place }, [
    text.badge('胜', { centre: 'both', size: 26 }),
  ]);
