import { icon, list, noYes, row, use } from '#design';
import { growthResult } from './result';

/** A hero has another star. */
export default growthResult('升星成功', {
  pages: { 技能变化: noYes },
  hero: [
    row({ gap: 28 }, [
      use('com_hero', 'ui://公用0组件/公用_武将卡牌'),
      icon('plain-arrow gold', { size: 56, rotation: -90, pivot: [0.5, 0.5] }),
      use('com_hero1', 'ui://公用0组件/公用_武将卡牌'),
    ]),
  ],
  below: [
    row({ height: 130, on: { 技能变化: '是' } }, [
      list('list_skill', 'ui://武将升星_进阶成功提示/组件_技能', {
        width: 560,
        height: 130,
        layout: 'row',
        align: 'centre',
        gap: 24,
      }),
    ]),
  ],
});
