import { screenExample } from '../../design/example';
import { ImmortalsDebris } from '../../src/app/game/bag/main/immortals-debris';
import { prepareCollector } from './example-bag';

export default screenExample(ImmortalsDebris, { prepare: prepareCollector, typical: undefined });
