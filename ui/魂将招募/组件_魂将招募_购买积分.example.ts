import { SoulRecruitBuyScore } from '#features/soulRecruit/buy-score';
import { screenExample } from '../../design/example';
import { prepareSouls } from './example-souls';

export default screenExample(SoulRecruitBuyScore, { prepare: prepareSouls, typical: 320 });
