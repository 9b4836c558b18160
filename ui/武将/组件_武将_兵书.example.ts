/*
 * Shows the popup for two skills of the same hero. The number in the middle is also the index into
 * `tactics`, so change both together.
 */
import { HeroArtofwarSelect } from '#app/game/hero/tactics/hero-artofwar-select';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroArtofwarSelect, {
  prepare: prepareArts,
  typical: [scholar.monsterUniqueId, 0, scholar.tactics[0]],
  fullest: [scholar.monsterUniqueId, 1, scholar.tactics[1]],
});
