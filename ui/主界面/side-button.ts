/*
 * Builds a round icon button with its title below and a badge in the corner, either a number or a
 * plain dot, shown on page `有` of `红点`.
 */
import { type Element, icon, noneSome, part, row, shape, text } from '#design';

export const sideButtonSize = { width: 66, height: 92 };

interface SideButton {
  name: string;
  title: string;
  picture: string;
  /** Shows a number on the badge. */
  counted?: boolean;
  /**
   * Spread last, so it can replace the size too. Passing `pages` would replace the `红点` pages that
   * the badge needs.
   */
  place?: Parameters<typeof part>[1];
}

/** A round button at the side of the home view. */
export function sideButton({ name, title, picture, counted, place }: SideButton): Element {
  const lit = { 红点: '有' };
  return part(name, { as: 'button', ...sideButtonSize, pages: { 红点: noneSome }, ...place }, [
    shape('roundButton', { width: 66, height: 66 }),
    icon('icon', picture, { size: 64, left: 1, top: -3 }),
    text.outlined('title', title, { centre: 'x', top: 60 }),
    counted
      ? row({ skin: 'badge', right: -6, top: -6, height: 26, padding: [0, 9], live: true, on: lit }, [
          text.badge('lb_num', '9'),
        ])
      : shape('badgeDot', { width: 26, height: 26, right: -4, top: -6, on: lit }),
  ]);
}
