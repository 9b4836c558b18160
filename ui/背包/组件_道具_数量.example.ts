import { ItemSell } from '#app/game/bag/item-amounts';
import { screenExample } from '../../design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemSell, {
  prepare: prepareGoods,
  typical: { cmdItem: { refId: 200009, number: 12 } },
  fullest: { cmdItem: { refId: 200008, number: 9999 } },
});
