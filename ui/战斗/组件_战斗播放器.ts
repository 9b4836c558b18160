import { component, part } from '#design';

/** Holds a battle while it is played. */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  part('container', {}, []),
]);
