import { component, shape, use } from '#design';

const chosen = { on: { button: 'down' } };

/** An item that can be selected, with its name below. */
export default component({ width: 132, height: 156, as: 'button', pages: { button: ['up', 'down'] } }, [
  shape('chosen', { width: 104, height: 104, centre: 'x', top: 8, ...chosen }),
  use('item', 'ui://公用0组件/公用_道具_all_name', { centre: 'x', top: 8 }),
  shape('tick', { width: 34, height: 34, right: 8, top: 2, ...chosen }),
]);
