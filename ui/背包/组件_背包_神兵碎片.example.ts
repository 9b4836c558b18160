/*
 * Shows the page of divine weapons' materials with the collector's goods.
 */
import { ImmortalsDebris } from '#app/game/bag/main/immortals-debris';
import { screenExample } from '#design/example';
import { prepareCollector } from './example-bag';

export default screenExample(ImmortalsDebris, { prepare: prepareCollector, typical: undefined });
