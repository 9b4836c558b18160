import { ItemsGiftBag1 } from '#app/game/bag/items-gift-bag';
import { screenExample } from '../../design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemsGiftBag1, {
  prepare: prepareGoods,
  typical: { cmdItem: { refId: 200010, number: 12 } },
  fullest: { cmdItem: { refId: 200010, number: 0 } },
});
