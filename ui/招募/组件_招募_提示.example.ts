/*
 * Shows SummonTips for a prepared recruiter, with the pair 7 and 10 as its typical data.
 */
import { screenExample } from '#design/example';
import { SummonTips } from '#features/summon/summon-tips';
import { prepareRecruiter } from './example-recruit';

export default screenExample(SummonTips, { prepare: prepareRecruiter, typical: [7, 10] });
