import { TransRebornReward } from '#features/transformation/trans-reborn-reward';
import { screenExample } from '../../design/example';
import { prepareHeroes } from '../升星大厅/example-heroes';

export default screenExample(TransRebornReward, {
  prepare: prepareHeroes,
  typical: [210286, 200202, 200263, 100012, 100001, 200003].map((refId, at) => ({
    refId,
    number: 12 * 9 ** at,
  })),
});
