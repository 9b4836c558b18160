import { screenExample } from '../../design/example';
import { BagMain } from '../../src/app/game/bag/main/bag-main';
import { prepareCollector } from './example-bag';

export default screenExample(BagMain, {
  prepare: prepareCollector,
  typical: undefined,
  fullest: { tab: '碎片' },
});
