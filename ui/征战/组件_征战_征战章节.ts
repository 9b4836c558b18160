/*
 * Lays out the chapter window: a horizontal chapter list, a framed landscape and a reward row. The
 * landscape stacks four pictures of equal size, img_land1 to img_land4, with title and description
 * placed over them.
 */
import { claimButtons, dialog, list, part, picture, row, shape, stack, text, use } from '#design';
import { inset } from '../公用0组件/cell';

/**
 * Serves both as the pages of 奖励 and as the states of the claim buttons, which keeps their names
 * and order in step.
 */
const states = ['未达成', '可领取', '已领取'] as const;

/** Chapters with their rewards. */
export default dialog('征战章节', { pages: { 奖励: states }, gap: 14 }, [
  list('list_node', 'ui://征战/组件_征战_征战章节_章', { layout: 'row', height: 150, gap: 0 }),
  stack({ height: 356 }, [
    ...[1, 2, 3, 4].map(layer =>
      picture(`img_land${layer}`, `march/plain-${layer}`, { ...inset(4), fit: 'cover' }),
    ),
    shape('fadeBottom', { left: 4, right: 4, bottom: 4, height: 210 }),
    shape('artFrame', inset(0)),
    text.title('text_title', '黄巾乱起', { left: 24, bottom: 104, size: 44 }),
    part('com', { left: 24, right: 24, bottom: 18, height: 80, pages: { 状态: ['0', '1'] } }, [
      text.onTeal('text_desc', '', { ...inset(0), fit: 'wrap' }),
    ]),
  ]),
  row({ skin: 'well', gap: 20, padding: [14, 18] }, [
    use('com_item', 'ui://公用0组件/公用_道具_all'),
    text.second('text_rewardTips', '通关{section=1-10}可领取', { grow: 1, size: 24 }),
    stack(
      { width: 190, height: 78 },
      claimButtons({ state: ['奖励', states], wait: 'btn_wait', get: '按钮_空', width: 190 }),
    ),
  ]),
]);
