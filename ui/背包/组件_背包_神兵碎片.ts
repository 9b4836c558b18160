import { component, list } from '#design';
import { inset } from '../公用0组件/cell';

/** Page with the materials of divine weapons. */
export default component({ width: 720, height: 1014 }, [
  list('list', 'ui://背包/组件_背包_神兵碎片_行', {
    ...inset(0),
    layout: 'wrap',
    padding: [0, 0, 18, 0],
  }),
]);
