import { component, loader } from '#design';
import { rise } from './rise';

/** A skill's name over whoever uses it. */
export default component({ width: 240, height: 80, transitions: { t0: { steps: rise('icon', 50) } } }, [
  loader('icon', { width: 240, height: 80, left: 0, top: 0, pivot: [0.5, 0.5] }),
]);
