import { BagBattleHorseSkilldingzhi } from '#app/game/battle-horse/skill-choice';
import { screenExample } from '#design/example';
import { prepareStable } from './example-stable';

export default screenExample(BagBattleHorseSkilldingzhi, {
  prepare: prepareStable,
  typical: { refId: 200504, state: 1 },
});
