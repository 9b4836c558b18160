/*
 * Exports an example of the TransRebornReward dialog with six sample goods.
 */
import { Currency, Item } from '#app/enum/goods';
import { screenExample } from '#design/example';
import { TransRebornReward } from '#features/transformation/trans-reborn-reward';
import { prepareHeroes } from '../升星大厅/example-heroes';

/**
 * Each number is nine times the one before, from 12 up to 708,588, which shows amounts of two to
 * six digits.
 */
export default screenExample(TransRebornReward, {
  prepare: prepareHeroes,
  typical: [
    Item.markOf5Stars,
    Item.markOf4Stars,
    Item.markOf3Stars,
    Currency.heroExperience,
    Currency.gold,
    Item.ascensionPill,
  ].map((refId, at) => ({
    refId,
    number: 12 * 9 ** at,
  })),
});
