import { NormalHeroStrongerMain } from '#app/game/normal/stronger/normal-hero-stronger-main';
import { screenExample } from '../../design/example';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(NormalHeroStrongerMain, { prepare: prepareVeteran, typical: 0, fullest: 1 });
