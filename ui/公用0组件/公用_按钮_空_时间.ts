import { component } from '#design';

/** An invisible button that ignores further taps for a while. */
export default component({ width: 100, height: 100, as: 'button' }, []);
