import { component } from '#design';

/** An invisible button. */
export default component({ width: 100, height: 100, as: 'button' }, []);
