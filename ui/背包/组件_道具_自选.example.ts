import { Item } from '#app/enum/goods';
import { ItemsGiftBag1 } from '#app/game/bag/items-gift-bag';
import { screenExample } from '#design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemsGiftBag1, {
  prepare: prepareGoods,
  typical: { cmdItem: { refId: Item.choiceChest, number: 12 } },
  fullest: { cmdItem: { refId: Item.choiceChest, number: 0 } },
});
