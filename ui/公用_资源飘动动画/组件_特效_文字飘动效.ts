import { component, loader } from '#design';
import { rise } from './rise';

const width = 92;
const height = 32;
const top = -30;

/** Floating picture of a text above a fighter. */
export default component({ width, height, transitions: { t0: { steps: rise('icon', 40, top) } } }, [
  loader('icon', { width, height, left: -width / 2, top, pivot: [0.5, 0.5] }),
]);
