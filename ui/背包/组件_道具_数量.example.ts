import { ItemUse } from '#app/game/bag/item-amounts';
import { screenExample } from '../../design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemUse, {
  prepare: prepareGoods,
  typical: { cmdItem: { refId: 200004, number: 12 } },
  fullest: { cmdItem: { refId: 200005, number: 9999 } },
});
