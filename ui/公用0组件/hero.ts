import { component, type Design, type Element, noYes, part, picture, row, shape, text } from '#design';
import type { SkinName } from '#platform/look/skin';
import { campSeal } from './camp-seal';
import { cellPages, count, countAndStars, inQuality, inset, level, marks, side, stars } from './cell';

/** Mark of a hero who was borrowed from another player. */
const reliefMark = (place: object): Element =>
  part('com_relief', { width: 28, height: 28, skin: 'tag', quality: 'red', on: { 援军: '是' }, ...place }, [
    text.badge('援', { centre: 'both' }),
  ]);

/** Controllers of heads and cards of heroes. */
export const heroPages = { ...cellPages, 空: noYes, 名字: noYes, 援军: noYes };

/** A hero's head in a frame. `isBare` leaves out level, camp and stars. */
export function heroHead({ isBare = false } = {}): Design {
  return component({ width: side, height: side, pages: heroPages }, [
    shape('portraitFrame', { ...inset(0), when: inQuality }),
    picture('icon', '', { ...inset(6), when: inQuality }),
    ...(isBare ? [] : [level({ left: 8, top: 4 }), campSeal(27, { right: 6, top: 6 })]),
    reliefMark({ left: 8, top: 36 }),
    ...(isBare ? [count()] : countAndStars()),
    row({ skin: 'slotLabel', height: 28, left: 2, right: 2, bottom: -22, on: { 名字: '是' } }, [
      text.smallOnTeal('lb_name', '', { grow: 1, align: 'centre' }),
    ]),
    shape('slot', { ...inset(0), on: { 空: '是' } }),
    ...marks(),
  ]);
}

interface CardForm {
  width: number;
  height: number;
  skin: SkinName;
  /** Height of the area with the name. */
  band: number;
  sealSize: number;
  starSize: number;
}

/** Width of a card's frame. */
const edge = 7;

/** Portrait on a card, above the name. */
export const cardPicture = (band: number): Element =>
  picture('icon', '', { left: edge, right: edge, top: edge, bottom: edge + band + 1, when: inQuality });

export const cardName = (band: number): Element =>
  text.card('lb_name', '', {
    left: edge + 2,
    right: edge + 2,
    bottom: edge,
    height: band,
    align: 'centre',
    valign: 'middle',
  });

/** A hero as a card with portrait and name. */
export function heroCard({ width, height, skin, band, sealSize, starSize }: CardForm): Design {
  return component({ width, height, pages: heroPages }, [
    shape(skin, { ...inset(0), when: inQuality }),
    cardPicture(band),
    level({ left: 14, top: 9, size: 24 }),
    campSeal(sealSize, { right: 10, top: 10 }),
    reliefMark({ left: 12, top: 42 }),
    stars(starSize, { centre: 'x', bottom: edge + band - 2 }),
    count({ right: 12, bottom: edge + band + 4 }),
    cardName(band),
    shape('tealPanel', { ...inset(0), on: { 空: '是' } }),
    ...marks(),
  ]);
}
