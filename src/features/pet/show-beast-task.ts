import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { ProgressBar } from '#platform/ui/progress-bar';

type TaskRow = RefRow<'magicCubeTaskRef'>;

/** How many things beasts and illusions wait for. */
const usualTasks = 4;

interface TaskKeys {
  claim(taskRefId: number): void;
  /** Leads to where the task is done. */
  go(functionId: number): void;
}

/** The ids of the tasks in a column of a table. */
export function taskIdsOf({ activeTaskList }: { activeTaskList: string }): number[] {
  return activeTaskList ? activeTaskList.split(',').map(Number) : [];
}

/** Fills the row of a task: how far it is, its reward, and a key that takes that or leads on. */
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

/** For a stage of the campaign it counts the stages up to there. */
function numbersOf({ finishCondition }: TaskRow, progress: number): string {
  const { ModelTask, ModelStage } = DI.ModelMgr;
  const target = ModelTask.getTaskProByType(finishCondition);
  if (finishCondition.type !== 'finishTargetStageCount') return `${progress}/${target}`;
  return `${Math.min(ModelStage.getStageById(), target)}/${target}`;
}

/** Shows how many of its rewards were taken: with the last one, the beast is awake. */
export function showTasksDone(bar: ProgressBar, tasks: readonly CmdTaskVO[] | undefined): void {
  const done = (tasks ?? []).filter(({ status }) => status === TaskState.Finished).length;
  showDone(bar, done);
}

export function showDone(bar: ProgressBar, done = usualTasks): void {
  bar.max = usualTasks;
  bar.value = done;
  bar.tm('text').text = `${done}/${usualTasks}`;
}
