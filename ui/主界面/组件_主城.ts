import { component } from '#design';

/** Container for the city. Code fills it. */
export default component({ width: 720, height: 1280 }, []);
