import { component, noYes, shape, use } from '#design';
import { inside } from '../公用0组件/cell';

export default component({ width: 104, height: 104, pages: { 选中: noYes } }, [
  shape('chosen', { ...inside(0), on: { 选中: '是' } }),
  use('com', 'ui://公用0组件/公用_武将头像框', { ...inside(0), untouchable: true }),
]);
