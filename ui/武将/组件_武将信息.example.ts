/*
 * Sets up the hero details example from the veteran's own heroes. Indexes 4 and 7 are read, so
 * `ownHeroes` needs at least eight entries.
 */
import { HeroInfo } from '#app/game/hero/detail/hero-info';
import { HeroPage } from '#app/game/hero/detail/hero-tabs';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroInfo, {
  prepare: prepareVeteran,
  typical: { vo: ownHeroes[4], list: true, allType: true },
  fullest: { vo: ownHeroes[7], list: true, allType: true, page: HeroPage.stars },
});
