import { component, picture, shape } from '#design';
import { cellPages, count, inQuality, inset, level, marks, side } from './cell';

/** A vice general's head. */
export default component({ width: side, height: side, pages: cellPages }, [
  shape('portraitFrame', { ...inset(0), when: inQuality }),
  picture('icon', '', { ...inset(6), when: inQuality }),
  level(),
  count(),
  ...marks(),
]);
