/*
 * Rewards tab of the legion screen. Its list borrows the row of the draw tasks, so a change to
 * that row shows here too.
 */
import { button, component, list, row, text } from '#design';

export default component({ width: 720, height: 1092, direction: 'column', gap: 12, padding: 16 }, [
  row({ gap: 12 }, [
    text.second('text_left', '距今日结算 02:18:45', { grow: 1 }),
    button.second('btn_draw', '抽奖任务'),
  ]),
  list('list_reward', 'ui://示例/组件_抽奖任务_行', { grow: 1, gap: 8 }),
]);
