/*
 * Merit tab of the legion screen: the ranking above the player's own row.
 */
import { component, list, use } from '#design';

export default component({ width: 720, height: 1092, direction: 'column', gap: 12, padding: 16 }, [
  list('list_rank', 'ui://示例/组件_军功榜_行', { grow: 1, gap: 8 }),
  use('com_own', 'ui://示例/组件_军功榜_行'),
]);
