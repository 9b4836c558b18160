import { button, type Element } from '#design';

const size = { width: 116, height: 60, centre: 'y' } as const;

/** A button in a player's row, placed from the right edge. */
export const friendButton = (
  name: string,
  title: string,
  place: 0 | 1,
  page: string,
  isMain = false,
): Element =>
  (isMain ? button : button.second)(name, title, { ...size, right: 16 + place * 124, on: { 状态: page } });
