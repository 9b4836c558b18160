/*
 * Shows the sources of goods 200001, and of 100001 as the fullest case.
 */
import { ItemFrom } from '#app/game/bag/item-from';
import { screenExample } from '#design/example';
import { prepareGoods } from './example-player';

export default screenExample(ItemFrom, {
  prepare: prepareGoods,
  typical: { id: 200001 },
  fullest: { id: 100001 },
});
