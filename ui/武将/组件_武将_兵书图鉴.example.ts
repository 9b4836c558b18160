/*
 * Shows the codex without data, and in the fullest case with type `rune`.
 */
import { HeroArtofwar } from '#app/game/hero/tactics/hero-artofwar';
import { screenExample } from '#design/example';
import { prepareArts } from './example-arts';

export default screenExample(HeroArtofwar, {
  prepare: prepareArts,
  typical: undefined,
  fullest: { type: 'rune' },
});
