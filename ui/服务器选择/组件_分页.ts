/*
 * A tab button that swaps its background shape and its title's style between the controller pages
 * up and down.
 */
import { component, shape, text } from '#design';

const up = { on: { button: 'up' } };
const down = { on: { button: 'down' } };

export default component({ width: 134, height: 60, as: 'button', pages: { button: ['up', 'down'] } }, [
  shape('tabOff', up),
  shape('tabOn', down),
  text.tabOff('title', '推荐', {
    left: 6,
    right: 6,
    centre: 'y',
    align: 'centre',
    size: 24,
    when: { button: { down: { style: 'tabOn' } } },
  }),
]);
