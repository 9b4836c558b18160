import { component } from '#design';

/** A place to tap, of any size. */
export default component({ width: 100, height: 100, as: 'button' }, []);
