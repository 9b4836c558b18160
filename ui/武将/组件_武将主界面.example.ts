import { HeroMain } from '#app/game/hero/hub/hero-main';
import { screenExample } from '../../design/example';
import { prepareVeteran } from './example-player';

export default screenExample(HeroMain, { prepare: prepareVeteran, typical: undefined });
