import { component, picture } from '#design';

/** The gate at the end of the bridge, as wide as the bridge. */
export default component({ width: 272, height: 218 }, [
  picture('field-map/gate', { left: 0, top: 0, width: 272, height: 218 }),
]);
