/*
 * Sets up the awakening screen's example, opened with the scholar's unique id after `prepareArts`.
 */
import { HeroAwake } from '#app/game/hero/awakening/hero-awake';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroAwake, { prepare: prepareArts, typical: scholar.monsterUniqueId });
