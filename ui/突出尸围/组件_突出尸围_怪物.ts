import { component, part, text } from '#design';

/** A group of zombies. `bodies` is at the feet of the first one. */
export default component({ width: 234, height: 60 }, [
  part('bodies', { left: 117, top: 60, width: 1, height: 1 }, []),
  text.number('lb_hp', '120', { centre: 'x', top: 54, size: 36 }),
]);
