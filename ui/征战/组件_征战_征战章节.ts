import {
  button,
  dialog,
  either,
  list,
  paragraph,
  part,
  picture,
  row,
  stack,
  stamp,
  text,
  use,
} from '#design';

const key = { width: 190, height: 76 };

/** The road of all chapters, each with a reward at its end. */
export default dialog('征战章节', { pages: { 奖励: ['未达成', '可领取', '已领取'] }, gap: 18 }, [
  list('list_node', 'ui://征战/组件_征战_征战章节_章', { layout: 'row', height: 172, gap: 0 }),
  stack({ height: 230, skin: 'well', padding: 6 }, [
    ...[1, 2, 3, 4].map(layer => picture(`img_land${layer}`, `march/plain-${layer}`, { fit: 'cover' })),
    text.ribbon('text_title', '黄巾乱起', { centre: 'x', bottom: 16, size: 46 }),
  ]),
  part('com', { height: 120, pages: { 状态: ['0', '1'] } }, [
    paragraph('text_desc', '', { left: 8, right: 8, top: 0, bottom: 0 }),
  ]),
  row({ gap: 20, padding: [0, 8] }, [
    use('com_item', 'ui://公用0组件/公用_道具_all'),
    text.second('text_rewardTips', '通关{section=1-10}可领取', { grow: 1, size: 24 }),
    either({ width: 190 }, [
      button('按钮_空', '领取', { ...key, badge: true, on: { 奖励: '可领取' } }),
      button.off('btn_wait', '未达成', { ...key, on: { 奖励: '未达成' } }),
      stamp('已领取', { on: { 奖励: '已领取' } }),
    ]),
  ]),
]);
