/*
 * Holds the measures and elements that pages of the friends screen share, such as the list of
 * players and the note for an empty one.
 */
import { type Element, icon, list, picture, row, text } from '#design';

/**
 * The height is what the main screen leaves between scene and tabs: 1280 - 286 - 104 = 890.
 */
export const pageSize = { width: 720, height: 890 };
export const hue = 336;

/**
 * `top` and `bottom` keep space free around the list.
 */
export const playerList = (bottom: number, top = 0): Element =>
  list('list', 'ui://好友/组件_好友_行', {
    left: 28,
    right: 28,
    top,
    bottom,
    gap: 8,
    padding: [12, 0, 12, 0],
  });

/** Current and maximum number of entries. */
export const limit = (title: string): Element =>
  row({ height: 44, gap: 10 }, [text.onTeal(title), text.value('lb_limit', '12/50', { size: 25 })]);

export const friendshipPoints = row({ height: 44, gap: 8 }, [
  icon('货币_友情点', { size: 38 }),
  text.value('lb_friendship', '1280', { size: 25 }),
]);

/** Message in place of an empty list. */
export const emptyListNote = (message: string, on: object = {}): Element[] => [
  picture('days/lotus', { centre: 'x', top: 250, width: 230, height: 158, ...on }),
  text.second(message, { centre: 'x', top: 430, size: 28, ...on }),
];
