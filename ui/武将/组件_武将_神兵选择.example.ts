/*
 * Opens the weapon choice for the scholar, given by his unique id, with type 1.
 */
import { HeroImmortalsSelect } from '#app/game/hero/weapons/hero-immortals-select';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroImmortalsSelect, {
  prepare: prepareArts,
  typical: { type: 1, monsterUniqueId: scholar.monsterUniqueId },
});
