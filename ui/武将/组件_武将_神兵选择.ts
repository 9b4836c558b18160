import { wearList } from '../样板/gear/wear-list';

/** Choice of a divine weapon for a hero. */
export default wearList('佩戴神兵', {
  theme: 'weapons',
  item: 'ui://武将/组件_武将_神兵选择_行',
  height: 860,
  empty: '暂无可佩戴的神兵，集齐碎片可在工坊锻造',
});
