/*
 * Shows the fragments' popup for goods 3000001, of which the collector owns 36.
 */
import { BagImmortalsDebrisDetailsts } from '#app/game/hero/weapons/bag-immortals-debris-details';
import { screenExample } from '#design/example';
import { prepareCollector } from './example-bag';

export default screenExample(BagImmortalsDebrisDetailsts, { prepare: prepareCollector, typical: 3_000_001 });
