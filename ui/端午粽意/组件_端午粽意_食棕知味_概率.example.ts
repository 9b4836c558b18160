import { DuanWuDesc } from '#features/duanwu/lottery';
import { screenExample } from '../../design/example';
import { boatPrizes, prepareBoats } from './example-boats';

export default screenExample(DuanWuDesc, { prepare: prepareBoats(), typical: boatPrizes });
