import { list, use } from '#design';
import { growthRow } from '../武将/growth-row';
import { growthResult } from './result';

/** A hero has another rank. */
export default growthResult('进阶成功', {
  hero: [
    use('com_hero', 'ui://公用0组件/公用_武将卡牌'),
    list('list_caste', 'ui://武将升星_进阶成功提示/组件_阶', {
      width: 400,
      height: 44,
      layout: 'row',
      align: 'centre',
      gap: 6,
    }),
  ],
  values: [growthRow('com_lv', '等级上限', '经验')],
});
