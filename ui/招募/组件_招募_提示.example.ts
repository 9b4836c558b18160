import { SummonTips } from '#features/summon/summon-tips';
import { screenExample } from '../../design/example';
import { prepareRecruiter } from './example-recruit';

export default screenExample(SummonTips, { prepare: prepareRecruiter, typical: [7, 10] });
