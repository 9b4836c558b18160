import { screenExample } from '../../design/example';
import { HeroMain } from '../../src/app/game/hero/hub/hero-main';
import { prepareVeteran } from './example-player';

export default screenExample(HeroMain, { prepare: prepareVeteran, typical: undefined });
