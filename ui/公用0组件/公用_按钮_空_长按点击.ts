import { component } from '#design';

/** An invisible button that also reacts to a long press. */
export default component({ width: 100, height: 100, as: 'button' }, []);
