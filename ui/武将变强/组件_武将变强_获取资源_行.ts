import { list } from '#design';
import { entry, heading } from './entry';

/** A resource and where to get it. */
export default entry({ unfold: 'btn_unfold', fold: 'btn_fold' }, heading('道具_铜钱'), [
  list('list_sub', 'ui://武将变强/组件_武将变强_获取资源_途径', { height: 100, gap: 8, hug: true }),
]);
