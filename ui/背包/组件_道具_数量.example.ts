/*
 * Shows the amount dialog for 12 gold chests or 9999 experience chests, though the bag itself
 * reports 12 of each.
 */
import { Item } from '#app/enum/goods';
import { ItemUse } from '#app/game/bag/item-amounts';
import { screenExample } from '#design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemUse, {
  prepare: prepareGoods,
  typical: { cmdItem: { refId: Item.goldChest, number: 12 } },
  fullest: { cmdItem: { refId: Item.experienceChest, number: 9999 } },
});
