/*
 * Stacks the frame for the quality, the picture, the name and the shared marks.
 */
import { component, shape } from '#design';
import { cellPages, inQuality, inset, marks } from './cell';
import { cardName, cardPicture } from './hero';

/**
 * Goes to picture and name alike, so both reckon with the same band.
 */
const band = 36;

/** A vice general as a card. */
export default component({ width: 144, height: 206, pages: cellPages }, [
  shape('card', { ...inset(0), when: inQuality }),
  cardPicture(band),
  cardName(band),
  ...marks(),
]);
