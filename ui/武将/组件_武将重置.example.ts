import { HeroReset } from '#app/game/hero/hero-reset';
import { screenExample } from '../../design/example';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(HeroReset, { prepare: prepareVeteran, typical: ownHeroes[0].monsterUniqueId });
