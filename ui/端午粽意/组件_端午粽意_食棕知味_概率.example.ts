/*
 * Shows the lottery's description window with the same prize rows as the preview.
 */
import { screenExample } from '#design/example';
import { DuanWuDesc } from '#features/duanwu/lottery';
import { boatPrizes, prepareBoats } from './example-boats';

export default screenExample(DuanWuDesc, { prepare: prepareBoats(), typical: boatPrizes });
