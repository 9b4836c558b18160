/*
 * Shows the choice of a skill as opened from the item `teaching`, with state 1.
 */
import { BagBattleHorseSkilldingzhi } from '#app/game/battle-horse/skill-choice';
import { screenExample } from '#design/example';
import { horseGoods } from '#ref/shared/battle-horse-goods';
import { prepareStable } from './example-stable';

export default screenExample(BagBattleHorseSkilldingzhi, {
  prepare: prepareStable,
  typical: { refId: horseGoods.teaching, state: 1 },
});
