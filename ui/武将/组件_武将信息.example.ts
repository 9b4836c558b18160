import { screenExample } from '../../design/example';
import { HeroInfo } from '../../src/app/game/hero/detail/hero-info';
import { HeroPage } from '../../src/app/game/hero/detail/hero-tabs';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroInfo, {
  prepare: prepareVeteran,
  typical: { vo: ownHeroes[4], list: true, allType: true },
  fullest: { vo: ownHeroes[7], list: true, allType: true, page: HeroPage.stars },
});
