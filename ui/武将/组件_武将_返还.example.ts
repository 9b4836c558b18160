/*
 * Sets up the return confirmation's example; its argument is a pair, the scholar's unique id and
 * 0.
 */
import { HeroArtofwarForget } from '#app/game/hero/tactics/hero-artofwar-forget';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroArtofwarForget, {
  prepare: prepareArts,
  typical: [scholar.monsterUniqueId, 0],
});
