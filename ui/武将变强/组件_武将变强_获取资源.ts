/*
 * Lists the resources, one collapsible entry for each.
 */
import { listPage } from './folding-list';

export default listPage('ui://武将变强/组件_武将变强_获取资源_行');
