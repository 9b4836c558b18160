/*
 * Centres a 16 high arrow in a 20 high component.
 */
import { component, picture } from '#design';

export default component({ width: 96, height: 20 }, [
  picture('fx/arrow', { left: 0, top: 2, width: 96, height: 16 }),
]);
