import { component, shape } from '#design';

/** A scroll on the wall on which nobody is painted. */
export default component({ width: 164, height: 262 }, [shape('blankScroll')]);
