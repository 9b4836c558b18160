import { component, picture } from '#design';

/** A gate of bones that blocks a lane, with its remaining HP below. */
export default component({ width: 260, height: 168 }, [
  picture('field-map/lane-gate-bad', { left: 0, top: 0, width: 260, height: 188 }),
]);
