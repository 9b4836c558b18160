import { wearList } from '../样板/gear/wear-list';

/** Choice of a title for a hero. */
export default wearList('武将称号', {
  theme: 'tallies',
  item: 'ui://武将/组件_武将_称号_行',
  height: 780,
  empty: '暂无可佩戴的称号，于君主详情中获取',
});
