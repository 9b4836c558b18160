/*
 * Uses the fifth own hero, so `ownHeroes` needs five entries.
 */
import { HeroTitle } from '#app/game/hero/titles/hero-title';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroTitle, { prepare: prepareVeteran, typical: ownHeroes[4] });
