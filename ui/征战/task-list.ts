/*
 * Builds a task window with the caller's art in the header. Below it, list and empty note share
 * one 720-high area, and the note shows only on page 无.
 */
import { type Design, dialog, emptyNote, list, noneSome, stack } from '#design';
import { type HeaderArt, sceneHeader } from '../样板/scene-header';

/** Window with open tasks. */
export function taskList(title: string, art: HeaderArt): Design {
  return dialog(title, { close: 'btn_back', padding: [24, 26, 30, 26], pages: { 有无: noneSome } }, [
    sceneHeader({ height: 180, art }),
    stack({ height: 720 }, [
      emptyNote('奖励已全部领取', { on: { 有无: '无' } }),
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
