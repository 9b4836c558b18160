/*
 * Shows the panel for a beauty with 6 stars and, as the fullest state, for one with 15.
 */
import { screenExample } from '#design/example';
import { WifeTrainSCSubPanel } from '#features/wife/training/wife-train-sc';
import { lianShi, prepareBeauties, xiaoQiao } from './example-beauties';

export default screenExample(WifeTrainSCSubPanel, {
  prepare: prepareBeauties,
  typical: { id: xiaoQiao, isMax: false },
  fullest: { id: lianShi, isMax: false },
});
