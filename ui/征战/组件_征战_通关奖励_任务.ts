/*
 * Lays out a task with its title, its rewards and its buttons. The page group 可领取 is handed to
 * claimButtons as their state. The text column grows into the width that the buttons leave, 396 of
 * 588.
 */
import { claimButtons, column, component, list, noYes, row, shape, stack, text } from '#design';

export default component({ width: 588, height: 158, pages: { 可领取: noYes } }, [
  shape('row'),
  row({ left: 20, right: 18, top: 0, bottom: 0, gap: 12 }, [
    column({ grow: 1, gap: 8 }, [
      text.strong('text_title', '通关第1章第5关（3/5）', { self: 'stretch', size: 24 }),
      list('list_reward', 'ui://征战/组件_征战_物品', {
        layout: 'row',
        gap: 10,
        height: 92,
        padding: [4, 4, 4, 0],
      }),
    ]),
    stack(
      { width: 142, height: 72 },
      claimButtons({ state: ['可领取', noYes], go: 'btn_go', get: 'btn_get', isSmall: true }),
    ),
  ]),
]);
