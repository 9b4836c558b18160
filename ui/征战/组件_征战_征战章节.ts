import { button, dialog, either, list, part, picture, row, shape, stack, stamp, text, use } from '#design';
import { inside } from '../公用0组件/cell';

const key = { width: 190, height: 76 };

/** The road of all chapters, each with a reward at its end. */
export default dialog('征战章节', { pages: { 奖励: ['未达成', '可领取', '已领取'] }, gap: 14 }, [
  list('list_node', 'ui://征战/组件_征战_征战章节_章', { layout: 'row', height: 150, gap: 0 }),
  stack({ height: 356 }, [
    ...[1, 2, 3, 4].map(layer =>
      picture(`img_land${layer}`, `march/plain-${layer}`, { ...inside(4), fit: 'cover' }),
    ),
    shape('fadeFoot', { left: 4, right: 4, bottom: 4, height: 210 }),
    shape('artFrame', inside(0)),
    text.title('text_title', '黄巾乱起', { left: 24, bottom: 104, size: 44 }),
    part('com', { left: 24, right: 24, bottom: 18, height: 80, pages: { 状态: ['0', '1'] } }, [
      text.onTeal('text_desc', '', { ...inside(0), fit: 'wrap' }),
    ]),
  ]),
  row({ skin: 'well', gap: 20, padding: [14, 18] }, [
    use('com_item', 'ui://公用0组件/公用_道具_all'),
    text.second('text_rewardTips', '通关{section=1-10}可领取', { grow: 1, size: 24 }),
    either({ width: 190 }, [
      button('按钮_空', '领取', { ...key, badge: true, on: { 奖励: '可领取' } }),
      button.off('btn_wait', '未达成', { ...key, on: { 奖励: '未达成' } }),
      stamp('已领取', { on: { 奖励: '已领取' } }),
    ]),
  ]),
]);
