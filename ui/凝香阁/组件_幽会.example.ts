/*
 * Opens the panel by a beauty's id. Both ids have records in the shared example player, whose
 * server `prepare` activates.
 */
import { screenExample } from '#design/example';
import { WifeTrainYHSubPanel } from '#features/wife/training/wife-train-yh';
import { lianShi, prepareBeauties, xiaoQiao } from './example-beauties';

export default screenExample(WifeTrainYHSubPanel, {
  prepare: prepareBeauties,
  typical: { id: xiaoQiao, isMax: false },
  fullest: { id: lianShi, isMax: false },
});
