import { component, noYes, picture, shape } from '#design';
import { cellPages, inQuality, inside, marks, side } from './cell';

/** A hero so small that his level, camp and stars could not be read: his head in the colour of his quality. */
export default component({ width: side, height: side, pages: { ...cellPages, 空: noYes, 援军: noYes } }, [
  shape('head', { ...inside(0), when: inQuality }),
  picture('icon', '', { ...inside(6), when: inQuality }),
  shape('slot', { ...inside(0), on: { 空: '是' } }),
  ...marks(),
]);
