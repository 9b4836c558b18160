import { component } from '#design';

/** Hears one tap in a while. */
export default component({ width: 100, height: 100, as: 'button' }, []);
