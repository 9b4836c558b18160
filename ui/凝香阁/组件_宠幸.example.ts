/*
 * Opens the panel for two beauties of the shared example player: one in mid-training and the most
 * advanced one.
 */
import { screenExample } from '#design/example';
import { WifeTrainCXSubPanel } from '#features/wife/training/wife-train-cx';
import { lianShi, prepareBeauties, xiaoQiao } from './example-beauties';

export default screenExample(WifeTrainCXSubPanel, {
  prepare: prepareBeauties,
  typical: { id: xiaoQiao, isMax: false },
  fullest: { id: lianShi, isMax: false },
});
