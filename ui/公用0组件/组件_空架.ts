import { component, shape } from '#design';

/** A shelf on which nothing stands. */
export default component({ width: 240, height: 280 }, [shape('shelf')]);
