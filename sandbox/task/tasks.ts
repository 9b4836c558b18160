import { TaskState } from '#app/generated/enums';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { tableNames } from '#app/ref/table-names';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { type OfferList, offersOfKind } from '#sandbox/economy/offers';
import { actionsSince } from './actions';
import type { FinishCondition } from './progress';

export interface Task extends Pick<CmdTaskVO, 'taskRefId' | 'progress' | 'status'> {
  /** Whether the reward of the pass was claimed. */
  highReward?: boolean;
}

/** Time at which each task's reward was claimed, in milliseconds. */
const taken = playerState('takenTasks', () => ({ times: {} as Record<number, number> }));
/** Time at which each reward of a pass was claimed, in milliseconds. */
const takenHigh = playerState('takenPassRewards', () => ({}) as Record<number, number>);

const lists = new Map(
  tableNames
    .filter(name => name.startsWith('taskRef_'))
    .map(name => [Number(name.replace('taskRef_', '')), rows(name as 'taskRef_5').rows] as const)
    .filter(([, tasks]) => tasks.length > 0),
);

/** Key of each task's progress. Tasks that differ only in their targets share one. */
const measures = new Map(
  [...lists.values()].flat().map(row => [row, JSON.stringify({ ...row.finishCondition, target: 0 })]),
);

/** Tasks with an additional reward of a pass, by list. */
const extended = new Map(
  [...lists]
    .map(([list, tasks]) => {
      const high = tasks.filter(({ highReward }) => highReward);
      return [list, new Set(high.map(({ taskRefId }) => taskRefId))] as const;
    })
    .filter(([, tasks]) => tasks.size),
);

/** Types of all lists with tasks. */
export const taskLists: readonly number[] = [...lists.keys()];

/** The state of all tasks in a list, which is a `TaskShowType`. */
export function tasksOf(player: Player, list: number): Task[] {
  const { cycle, isOpen, isStepwise } = player.world.rules.taskLists[list] ?? {};
  if (isOpen && !isOpen(player)) return [];
  const since = cycle?.(player).start ?? 0;
  const { times } = taken(player);
  const high = takenHigh(player);
  const counted = new Map<string, number | undefined>();
  /** Series with an unfinished task. Their further tasks can be skipped. */
  const undone = new Set<string>();
  return (lists.get(list) ?? []).flatMap(row => {
    const series = isStepwise ? seriesOf(row) : '';
    if (undone.has(series)) return [];
    const measure = measures.get(row)!;
    const { finishCondition = { target: 0 } } = row;
    if (!counted.has(measure)) counted.set(measure, progressOf(player, finishCondition, since));
    const reached = counted.get(measure);
    if (reached === undefined) return [];
    const { taskRefId } = row;
    const task: Task = taskWithProgress(
      taskRefId,
      finishCondition.target,
      reached,
      (times[taskRefId] ?? -1) >= since,
    );
    if (isStepwise && task.status !== TaskState.TaskState_Finished) undone.add(series);
    task.highReward = (high[taskRefId] ?? -1) >= since;
    return task;
  });
}

/** The purchases of a list's pass, or `undefined` if the list has none. */
export function passOf(player: Player, list: number): ReturnType<OfferList['info']> | undefined {
  const { pass } = player.world.rules.taskLists[list] ?? {};
  return pass ? offersOfKind(player, pass).info() : undefined;
}

/** Returns whether the player needs a pass to claim these rewards. */
function isLocked(player: Player, list: number, isHigh: boolean): boolean {
  return (isHigh || !extended.has(list)) && passOf(player, list)?.buyInfo?.length === 0;
}

/**
 * Ids of tasks with a claimable reward.
 *
 * @param isHigh - asks for the additional rewards of the pass
 */
export function achievedTasks(player: Player, list: number, isHigh = false): number[] {
  if ((isHigh && !extended.has(list)) || isLocked(player, list, isHigh)) return [];
  return tasksOf(player, list)
    .filter(task => isClaimable(task, list, isHigh))
    .map(({ taskRefId }) => taskRefId);
}

function isClaimable({ taskRefId, status, highReward }: Task, list: number, isHigh: boolean): boolean {
  if (!isHigh) return status === TaskState.TaskState_Achieved;
  return status >= TaskState.TaskState_Achieved && !highReward && !!extended.get(list)?.has(taskRefId);
}

/** Time in seconds when the tasks restart, or 0 if they never do. */
export function endOf(player: Player, list: number): number {
  return (player.world.rules.taskLists[list]?.cycle?.(player).end ?? 0) / 1000;
}

/** Claims a task's reward, or the additional one of the pass, and returns its goods. */
export function finishTask(player: Player, taskRefId: number, isHigh = false): readonly Goods[] {
  const isAsked = (task: { taskRefId: number }) => task.taskRefId === taskRefId;
  const [list, tasks] = [...lists].find(([, tasks]) => tasks.some(isAsked)) ?? refuse('任务不存在');
  if (isLocked(player, list, isHigh)) refuse('请先解锁战令');
  const task = tasksOf(player, list).find(isAsked);
  const { reward, highReward = [] } = tasks.find(isAsked)!;
  if (!isHigh) finish(player, task);
  else if (task && isClaimable(task, list, true)) takenHigh(player)[taskRefId] = player.world.now;
  else refuse('任务未达成');
  return isHigh ? highReward : reward;
}

/** Marks a completed task as claimed. Tasks outside of the lists use this directly. */
export function finish(player: Player, task: Task | undefined): void {
  if (task?.status !== TaskState.TaskState_Achieved) refuse('任务未达成');
  taken(player).times[task.taskRefId] = player.world.now;
}

/** The state of a single task. `undefined` if its progress isn't implemented. */
export function taskOf(
  player: Player,
  taskRefId: number,
  condition: Partial<FinishCondition> = {},
  since = 0,
): Task | undefined {
  const { target = 0 } = condition;
  const reached = progressOf(player, { ...condition, target }, since);
  if (reached === undefined) return undefined;
  return taskWithProgress(taskRefId, target, reached, (taken(player).times[taskRefId] ?? -1) >= since);
}

function taskWithProgress(taskRefId: number, target: number, reached: number, isTaken: boolean): Task {
  const status = reached >= target ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
  return {
    taskRefId,
    progress: Math.min(reached, target),
    status: isTaken ? TaskState.TaskState_Finished : status,
  };
}

/** Progress towards a condition, or `undefined` if its type isn't implemented. */
export function progressOf(player: Player, condition: FinishCondition, since: number): number | undefined {
  const type = String(condition.type);
  const { taskProgress, requests } = player.world.rules;
  const count = taskProgress[type];
  if (count) return count(player, condition, since);
  return type in requests ? actionsSince(player, type, since) : undefined;
}

const seriesOf = ({ finishCondition: { type, condition } = { target: 0 } }: TaskRow): string =>
  `${type} ${condition}`;
