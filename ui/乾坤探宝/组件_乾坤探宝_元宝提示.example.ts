/*
 * Shows the question about the cost of missing items for a small and a large purchase. Both keep
 * 100 per item: 3 for 300, 50 for 5000.
 */
import { screenExample } from '#design/example';
import { QianKunPocketCostTips } from '#features/activity/hunt/cost-question';
import { prepareHunt } from './example-hunt';

export default screenExample(QianKunPocketCostTips, {
  prepare: prepareHunt,
  typical: { itemRefId: 280012, count: 3, price: 300, callFucn: () => {} },
  fullest: { itemRefId: 280012, count: 50, price: 5000, callFucn: () => {} },
});
