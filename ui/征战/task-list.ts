import { type Design, dialog, list, noneSome, stack, text } from '#design';

/** A window of tasks that are not finished yet. */
export function taskList(title: string): Design {
  return dialog(title, { close: 'btn_back', padding: [24, 26, 30, 26], pages: { 有无: noneSome } }, [
    stack({ height: 800 }, [
      text.second('奖励已全部领取', { centre: 'both', size: 28, on: { 有无: '无' } }),
      list('list_task', 'ui://征战/组件_征战_通关奖励_任务', {
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        gap: 10,
      }),
    ]),
  ]);
}
