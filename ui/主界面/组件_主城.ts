import { component } from '#design';

/** Holds the world of the city, which builds itself. */
export default component({ width: 720, height: 1280 }, []);
