/*
 * Shows the skill panel for a beauty with skill level 3 and for one with skill level 5.
 */
import { screenExample } from '#design/example';
import { WifeTrainJNSubPanel } from '#features/wife/training/wife-train-jn';
import { lianShi, prepareBeauties, xiaoQiao } from './example-beauties';

export default screenExample(WifeTrainJNSubPanel, {
  prepare: prepareBeauties,
  typical: { id: xiaoQiao, isMax: false },
  fullest: { id: lianShi, isMax: false },
});
