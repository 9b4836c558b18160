import { screenExample } from '#design/example';
import { OneKeyCompoundJewel } from '#features/compose/beads/one-key-compound';
import { prepareBeads } from '../宝珠/example-guard';

export default screenExample(OneKeyCompoundJewel, { prepare: prepareBeads, typical: () => {} });
