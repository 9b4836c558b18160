import { dialog, list, stack } from '#design';
import { inside } from '../公用0组件/cell';

/** All that comes back when a hero begins anew. */
export default dialog('重生返还', { width: 660 }, [
  stack({ height: 330, skin: 'well' }, [
    list('list', 'ui://转生神坛/组件_转生神坛_预览项', {
      ...inside(0),
      layout: 'wrap',
      gap: 16,
      crossGap: 14,
      padding: [18, 14, 14, 20],
    }),
  ]),
]);
