/*
 * Shows the prize preview with the festival's own prize rows.
 */
import { screenExample } from '#design/example';
import { DuanWuPreview } from '#features/duanwu/lottery';
import { boatPrizes, prepareBoats } from './example-boats';

export default screenExample(DuanWuPreview, { prepare: prepareBoats(), typical: boatPrizes });
