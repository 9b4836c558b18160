import { screenExample } from '../../design/example';
import { HeroReset } from '../../src/app/game/hero/hero-reset';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroReset, { prepare: prepareVeteran, typical: ownHeroes[0].monsterUniqueId });
