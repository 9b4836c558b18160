import { component, shape } from '#design';

/** An empty shelf, which fills incomplete rows of a shop. */
export default component({ width: 240, height: 280 }, [shape('shelf')]);
