/*
 * Draws a barrel whose picture sits 16 below the component's top.
 */
import { component, picture } from '#design';

export default component({ width: 105, height: 119 }, [
  picture('field-map/barrel', { left: 0, top: 16, width: 105, height: 119 }),
]);
