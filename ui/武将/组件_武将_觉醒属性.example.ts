/*
 * Sets up the example of the attribute total, with the scholar's unique id as its typical
 * argument.
 */
import { HeroAwakeAttr } from '#app/game/hero/awakening/hero-awake-attr';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroAwakeAttr, { prepare: prepareArts, typical: scholar.monsterUniqueId });
