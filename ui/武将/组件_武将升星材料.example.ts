/*
 * Sets up the material choice example for the first of the veteran's heroes.
 */
import { HeroUpStarRes } from '#app/game/hero/materials/hero-up-star-res';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

/**
 * Destructuring the first entry throws when the module loads if `ownHeroes` is empty.
 */
const [{ monsterUniqueId: uid, monsterRefId: id }] = ownHeroes;

export default screenExample(HeroUpStarRes, {
  prepare: prepareVeteran,
  typical: { key: false, need: { star: 5, number: 2, camp: 0 }, id, index: 0, uid },
  fullest: { key: true, need: { star: 5, number: 1 }, id, index: 0, uid },
});
