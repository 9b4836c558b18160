/*
 * Shows the popup for a gem that lies in the bag and isn't worn.
 */
import { BagGemInfo } from '#app/game/hero/gems/bag-gem-info';
import { screenExample } from '#design/example';
import { prepareCollector } from './example-bag';

export default screenExample(BagGemInfo, {
  prepare: prepareCollector,
  typical: { gemRefId: 1_800_004, gemUniqueId: 1, hadPutOn: false },
});
