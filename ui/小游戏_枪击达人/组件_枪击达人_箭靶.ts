/*
 * Draws a target, slightly larger than its component.
 */
import { component, picture } from '#design';

export default component({ width: 108, height: 119 }, [
  picture('field-map/target', { left: 0, top: 0, width: 116, height: 136 }),
]);
