/*
 * Exports an example of the terrace event opened on its LuanFengGe page.
 */
import { eTongQueXunFangActivityType } from '#features/tongquexunfang/pages';
import { terraceAt } from './example-terrace';

export default terraceAt(eTongQueXunFangActivityType.LuanFengGe);
