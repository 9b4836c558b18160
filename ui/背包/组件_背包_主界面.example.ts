/*
 * Shows the collector's bag, and as its fullest case the fragments' tab.
 */
import { BagMain } from '#app/game/bag/main/bag-main';
import { screenExample } from '#design/example';
import { prepareCollector } from './example-bag';

export default screenExample(BagMain, {
  prepare: prepareCollector,
  typical: undefined,
  fullest: { tab: '碎片' },
});
