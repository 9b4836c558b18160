import { component, shape } from '#design';
import { inside } from '../公用0组件/cell';

/** A scroll on the wall on which nobody is painted, in the shade. */
export default component({ width: 164, height: 262 }, [shape('pictureScroll', { ...inside(0), alpha: 0.3 })]);
