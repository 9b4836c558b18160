/*
 * Lists the recommended teams, one collapsible entry for each.
 */
import { listPage } from './folding-list';

export default listPage('ui://武将变强/组件_武将变强_推荐阵容_行');
