import { button, component, list, noYes, row, stack } from '#design';
import { moreButtons } from './hero-more-buttons';
import { darkPages, heroScene, lightPages } from './hero-scene';
import { heroSlots } from './hero-slots';
import { heroStars } from './hero-stars';
import { heroTraining } from './hero-training';
import { rankPages } from './rank-pages';
import { resourceChip } from './resource-chip';

/** Details and upgrades of a hero. */
export default component(
  {
    width: 720,
    height: 1280,
    skin: 'silk',
    pages: {
      标签: [...lightPages, ...darkPages],
      锁定: noYes,
      设置显示: ['收起', '展开'],
      满级: ['可升级', '需进阶', '满级'],
      进阶: rankPages,
      阶数: rankPages,
      满星: noYes,
      进阶石: ['无', '有'],
      战法位置: ['二', '三'],
      装备格左: ['未解锁', '已解锁'],
      装备格右: ['未解锁', '已解锁'],
    },
    userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
  },
  [
    ...heroScene(),
    row({ left: 142, top: 24, gap: 10 }, [
      resourceChip('com_gold', '道具_铜钱'),
      resourceChip('com_exp', '道具_武将经验'),
    ]),
    row(
      {
        left: 0,
        right: 0,
        bottom: 476,
        height: 104,
        skin: 'strip',
        padding: [0, 16],
        on: { 标签: lightPages },
      },
      [
        list('list_btn', 'ui://武将/组件_武将信息_功能', {
          grow: 1,
          height: 96,
          layout: 'row',
          align: 'centre',
        }),
      ],
    ),
    stack({ left: 16, right: 16, bottom: 116, height: 348 }, [...heroTraining(), ...heroStars()]),
    ...heroSlots(),
    row({ left: 0, right: 0, bottom: 0, height: 104, skin: 'tabBar', gap: 8, padding: [0, 20] }, [
      button.back('btn_back', { margin: [0, 12, 0, 0] }),
      list('list_page', 'ui://武将/组件_武将信息_标签', { grow: 1, height: 104, layout: 'row', gap: 8 }),
    ]),
    moreButtons(),
  ],
);
