import { component, picture, shape, text } from '#design';
import { cellPages, inQuality, inside, marks } from './cell';

const edge = 7;
const band = 36;

/** A vice general as a card: his portrait above his name. */
export default component({ width: 144, height: 206, pages: cellPages }, [
  shape('card', { ...inside(0), when: inQuality }),
  picture('icon', '', { left: edge, right: edge, top: edge, bottom: edge + band + 1, when: inQuality }),
  text.card('lb_name', '', {
    left: edge + 2,
    right: edge + 2,
    bottom: edge,
    height: band,
    align: 'centre',
    valign: 'middle',
  }),
  ...marks(),
]);
