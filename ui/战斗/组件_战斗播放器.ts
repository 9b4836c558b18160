import { component, part } from '#design';

/** Container for a battle. */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  part('container', {}, []),
]);
