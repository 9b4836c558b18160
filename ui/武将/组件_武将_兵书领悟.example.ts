/*
 * Opens the choice of a book for the scholar at position 2, with both of his ids.
 */
import { HeroArtofwarGet } from '#app/game/hero/tactics/hero-artofwar-get';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroArtofwarGet, {
  prepare: prepareArts,
  typical: [scholar.monsterUniqueId, 2, scholar.monsterRefId],
});
