import { component } from '#design';

/** A place to tap or to hold. */
export default component({ width: 100, height: 100, as: 'button' }, []);
