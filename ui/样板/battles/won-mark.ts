import { type Element, part, text } from '#design';

/** Stands beside who has won a fight. */
export const wonMark = (place: object): Element =>
  part('', { width: 46, height: 42, skin: 'tag', quality: 'orange', ...place }, [
    text.badge('胜', { centre: 'both', size: 26 }),
  ]);
