import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { ProgressBar } from '#platform/ui/progress-bar';

type TaskRow = RefRow<'magicCubeTaskRef'>;

/** Number of tasks of each beast and illusion. */
const taskCount = 4;

interface TaskKeys {
  claim(taskRefId: number): void;
  /** Opens the function in which the task is done. */
  go(functionId: number): void;
}

export function taskIdsOf({ activeTaskList }: { activeTaskList: string }): number[] {
  return activeTaskList ? activeTaskList.split(',').map(Number) : [];
}

/** Shows a task with its progress and reward, and a button that claims it or opens the task's function. */
export function showBeastTask(
  row: Component,
  taskRefId: number,
  task: CmdTaskVO | undefined,
  { claim, go }: TaskKeys,
): void {
  const config = DI.Ref.RefMgrmagicCubeTaskRef.getRef('refId', taskRefId);
  if (!config) return;
  const progress = Number(task?.progress ?? 0);
  const isReached = progress === config.finishCondition.target;
  row.tm('lb_task').text = `${FW.G_W(config.desc)}(${numbersOf(config, progress)})`;
  row.setSelectedPage('完成', task?.status === TaskState.Finished);
  row.setSelectedPage('状态', isReached);
  row.tm('btn_get').setSelectedPage('红点', task?.status === TaskState.Achieved);
  fillCell(row.tm('item'), config.reward[0]);
  for (const key of ['btn_go', 'btn_get']) {
    row.tm(key).setClick(() => (isReached ? claim(taskRefId) : go(config.getAwayId)));
  }
}

/** Returns progress and target. Campaign tasks count the stages up to the current one. */
function numbersOf({ finishCondition }: TaskRow, progress: number): string {
  const { ModelTask, ModelStage } = DI.ModelMgr;
  const target = ModelTask.getTaskProByType(finishCondition);
  if (finishCondition.type !== 'finishTargetStageCount') return `${progress}/${target}`;
  return `${Math.min(ModelStage.getStageById(), target)}/${target}`;
}

/** Shows the number of claimed rewards. The last one wakes the beast. */
export function showTasksDone(bar: ProgressBar, tasks: readonly CmdTaskVO[] | undefined): void {
  const done = (tasks ?? []).filter(({ status }) => status === TaskState.Finished).length;
  showDone(bar, done);
}

export function showDone(bar: ProgressBar, done = taskCount): void {
  bar.max = taskCount;
  bar.value = done;
  bar.tm('text').text = `${done}/${taskCount}`;
}
