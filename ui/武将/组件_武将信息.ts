import { list, noYes, stack, stage } from '#design';
import { heroPlaces } from './hero-places';
import { heroScene } from './hero-scene';
import { heroStars } from './hero-stars';
import { heroTraining } from './hero-training';
import { rankPages } from './rank-pages';
import { resourceChip } from './resource-chip';

/** One hero, who is admired and raised. */
export default stage(
  '赵云',
  {
    scene: '阵营背景_蜀',
    sceneHeight: 696,
    grows: 'scene',
    pages: {
      标签: ['培养', '升星', '兵书', '神兵'],
      锁定: noYes,
      设置显示: ['收起', '展开'],
      满级: ['可升级', '需进阶', '满级'],
      进阶: rankPages,
      阶数: rankPages,
      满星: noYes,
      进阶石: ['无', '有'],
    },
    before: [resourceChip('com_gold', '道具_铜钱')],
    beside: [resourceChip('com_exp', '道具_武将经验')],
    over: heroScene(),
    strip: [
      list('list_btn', 'ui://武将/组件_武将信息_功能', {
        grow: 1,
        height: 96,
        layout: 'row',
        align: 'centre',
      }),
    ],
    tabs: [
      list('list_page', 'ui://武将/组件_武将信息_标签', { grow: 1, height: 104, layout: 'row', gap: 8 }),
    ],
    padding: [10, 16, 12, 16],
  },
  [stack({ grow: 1 }, [...heroTraining(), ...heroStars(), ...heroPlaces()])],
);
