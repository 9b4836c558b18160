import { screenExample } from '../../design/example';
import { NormalHeroStrongerMain } from '../../src/app/game/hero/stronger/normal-hero-stronger-main';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(NormalHeroStrongerMain, { prepare: prepareVeteran, typical: 0, fullest: 1 });
