/*
 * Shows the HeroUpRank screen with a hero set back to level 20 and caste 0, and with another left
 * unchanged.
 */
import { HeroUpRank } from '#app/game/hero/detail/hero-up-rank';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroUpRank, {
  prepare: prepareVeteran,
  typical: { data: { ...ownHeroes[4], level: 20, caste: 0 } },
  fullest: { data: ownHeroes[0] },
});
