import { component, picture } from '#design';

/** A gate of bones that bars the lane. How much it still bears stands below it. */
export default component({ width: 260, height: 168 }, [
  picture('field-map/lane-gate-bad', { left: 0, top: 0, width: 260, height: 188 }),
]);
