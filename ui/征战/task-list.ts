import { type Design, dialog, list } from '#design';

/** A window of tasks that are not finished yet. */
export function taskList(title: string): Design {
  return dialog(title, { close: 'btn_back', padding: [24, 26, 30, 26] }, [
    list('list_task', 'ui://征战/组件_征战_通关奖励_任务', { height: 800, gap: 10 }),
  ]);
}
