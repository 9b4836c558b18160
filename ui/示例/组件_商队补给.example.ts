/*
 * Shows the caravan's shop with five goods, one for each quality, then with ten goods and very
 * large amounts.
 */
import { screenExample } from '#design/example';
import { Caravan } from '#test/screens/caravan';

const goods = [
  { name: '粮草', count: '5万', quality: 'green' },
  { name: '马蹄铁', count: '20', quality: 'blue' },
  { name: '兵书', count: '6', quality: 'purple' },
  { name: '破军刃', count: '1', quality: 'orange' },
  { name: '虎符', count: '1', quality: 'red' },
];
/**
 * Resolves to true at once and changes nothing, so the owned amount stays as given.
 */
const buy = async () => true;

export default screenExample(Caravan, {
  typical: { goods, price: 680, owned: 3680, buy },
  fullest: { goods: [...goods, ...goods], price: 1_234_567, owned: 99_999_999, buy },
});
