/*
 * Draws one chapter into the manual's screen, first the texts and lock of its function, then the
 * task with its progress, reward and buttons. The task comes from the server's list; for a chapter
 * without one, the first task in the chapter's row stands in. The screen calls this again whenever
 * the list arrives, the level rises or another chapter is tapped.
 */
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import type { AnyView } from '#framework/ui/ui-base';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { currentTask, isAdvanced } from './chapter-tasks';

const pages: Partial<Record<number, number>> = {
  [TaskState.Accepted]: 0,
  [TaskState.Achieved]: 1,
  [TaskState.Finished]: 2,
};

/** Fills the manual with a chapter: the description of its function and the current task. */
export function showChapter(view: AnyView, chapter: RefRow<'manualRef'>): void {
  const { com } = view;
  const { refId, functionOpenId, desc, nameUrl, banner, manualTask } = chapter;
  // Silent text mode: an empty text means unlocked, so `!lock` also selects the page below.
  const lock = DI.ModelMgr.ModelTask.checkOpen(functionOpenId, false, true, true);
  com.tm('lb_desc').text = desc;
  com.tm('img_banner').icon = ResourceMgr.handlePath(nameUrl);
  com.tm('img_name').icon = ResourceMgr.handlePath(banner);
  com.tm('lb_open').text = lock;
  com.setSelectedPage('开启', !lock);
  com.setSelectedPage('任务类型', isAdvanced(refId));

  const task = currentTask(refId);
  // `manualTask` lists ids separated by commas: "11,12" gives 11.
  const taskRefId = task?.taskRefId ?? Number(manualTask.split(',')[0]);
  const row = DI.Ref.RefMgrmanualTaskRef.getRef('taskRefId', taskRefId);
  if (!row) {
    view.error('任务为空请查阅配置表,id=>', taskRefId);
    return;
  }
  const { target } = row.finishCondition;
  // Chapters that the server doesn't send start with a task for the player's level.
  const progress = task?.progress ?? DI.CacheMgr.getCmdPlayer()?.level ?? 0;
  const bar = com.tm('pro', ProgressBar);
  bar.max = target;
  bar.value = progress;
  bar.tm('text').text = `${progress}/${target}`;
  com.tm('lb_task').text = row.desc;
  showGoods(com.tm('list_item', List), row.reward);

  const page = pages[task?.status ?? TaskState.Accepted];
  if (page !== undefined) com.setSelectedIndex('状态', page);
  // Both handlers hold values of this task, so they must be set again on each redraw, or a button
  // would act on the task before.
  com.tm('btn_get').setClick(() => DI.ModelMgr.ModelTask.cmdManualRewardReqMsg(taskRefId));
  com.tm('btn_go').setClick(async () => {
    // With a task from the server the manual closes before the jump, whatever comes of it.
    // Otherwise it stays until the jump has succeeded, so a player who is refused is still in the
    // manual.
    if (task) view.unload();
    const hasOpened = await DI.ModelMgr.ModelTask.openFuncByJumpId(row.getAwayId);
    if (!task && hasOpened) view.unload();
  });
}
