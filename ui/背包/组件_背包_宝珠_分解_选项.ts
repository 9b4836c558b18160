import { component, shape, use } from '#design';

const chosen = { on: { button: 'down' } };

/** A type or grade of beads that can be selected. */
export default component({ width: 81, height: 92, as: 'button', pages: { button: ['up', 'down'] } }, [
  shape('chosen', { width: 73, height: 73, centre: 'x', top: 11, ...chosen }),
  use('item', 'ui://公用0组件/公用_道具宝珠', { width: 73, height: 73, centre: 'x', top: 11 }),
  shape('tick', { width: 30, height: 30, right: 0, top: 2, ...chosen }),
]);
