import { component, picture, shape } from '#design';
import { cellPages, count, inQuality, inside, level, marks, side } from './cell';

/** A vice general's head. */
export default component({ width: side, height: side, pages: cellPages }, [
  shape('head', { ...inside(0), when: inQuality }),
  picture('icon', '', { ...inside(6), when: inQuality }),
  level(),
  count(),
  ...marks(),
]);
