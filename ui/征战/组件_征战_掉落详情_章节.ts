import { component, icon, list, noYes, part, row, shape, text } from '#design';

const folded = 84;
const unfolded = folded + 156;

/** A chapter, which unfolds its list of loot. */
export default component({ width: 572, height: folded, pages: { 展开: noYes } }, [
  shape('row', { left: 0, right: 0, top: 0, bottom: 0 }),
  // Code reads the folded and the unfolded height from these parts.
  part('mark1', { width: 1, height: folded }, []),
  part('mark2', { width: 1, height: unfolded }, []),
  row({ left: 24, right: 24, top: 0, height: folded, gap: 16 }, [
    text.power('text_title', '第1章', { width: 84 }),
    text.h2('text_title2', '黄巾乱起', { grow: 1 }),
    icon('金箭头', {
      size: 30,
      pivot: [0.5, 0.5],
      when: { 展开: { 是: { rotation: 180 } } },
    }),
  ]),
  list('list_reward', 'ui://公用0组件/公用_道具_all', {
    left: 24,
    right: 24,
    top: folded,
    height: 120,
    layout: 'row',
    gap: 12,
    on: { 展开: '是' },
  }),
]);
