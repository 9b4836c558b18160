import { button, row } from '#design';
import { wearList } from '../样板/gear/wear-list';

/** Choice of a book of war for a hero. */
export default wearList('领悟兵书', {
  theme: 'books',
  item: 'ui://武将/组件_武将_兵书领悟_行',
  height: 760,
  empty: '暂无可领悟的兵书',
  below: [row({ main: 'centre' }, [button.second('btn_shop', '兵书商城', { size: 'middle' })])],
});
