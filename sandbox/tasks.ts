/*
 * Derives the state of each task from its progress and from the ids that the player has claimed.
 * `tasksOf` lists these states, and `finishTask` checks the same state before it records a claim
 * and returns the goods, which the caller has to hand out.
 */
import { TaskState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { TaskRow } from '#app/ref/rows/task';
import { tableNames } from '#app/ref/table-names';
import type { Messages } from '#framework/proto/messages';
import { playerState } from './feature-state';
import type { GoodsList } from './goods';
import type { Player } from './player';
import { refuse } from './refusal';
import { rows } from './tables';

type Task = Pick<Messages['CmdTaskVO'], 'taskRefId' | 'progress' | 'status'>;

/**
 * Claims have no time here, so a claimed task stays finished.
 */
const finished = playerState('finishedTasks', () => ({ ids: [] as number[] }));

const lists = tableNames
  .filter(name => name.startsWith('taskRef_'))
  .map(name => ({
    list: Number(name.replace('taskRef_', '')),
    rows: rows(name as 'taskRef_5').rows as readonly RefRow<'taskRef_5'>[],
  }))
  .filter(({ rows }) => rows.length > 0);

/** The lists that have tasks. */
export const taskLists: readonly number[] = lists.map(({ list }) => list);

/** How the player stands to the tasks of a list, a `TaskShowType`. */
export function tasksOf(player: Player, list: number): Task[] {
  const tasks = lists.find(other => other.list === list)?.rows ?? [];
  return tasks.map(row => taskOf(player, row));
}

/** Takes the reward of a task that is achieved. */
export function finishTask(player: Player, taskRefId: number): GoodsList {
  // Searches all lists and takes the first match, so ids have to be unique across them.
  const row = lists.flatMap(({ rows }) => rows).find(task => task.taskRefId === taskRefId);
  if (!row) refuse('任务不存在');
  if (taskOf(player, row).status !== TaskState.TaskState_Achieved) refuse('任务未达成');
  finished(player).ids.push(taskRefId);
  return row.reward;
}

function taskOf(player: Player, { taskRefId, finishCondition }: TaskRow): Task {
  const { type = '', target = 0 } = finishCondition ?? {};
  // An unknown type counts as 0: with a target of 3 the task stays accepted, while one without a
  // condition has target 0 and is achieved at once.
  const reached = player.world.rules.taskProgress[type]?.(player, { ...finishCondition, target }) ?? 0;
  return {
    taskRefId,
    progress: Math.min(reached, target),
    status: statusOf(player, taskRefId, reached >= target),
  };
}

function statusOf(player: Player, taskRefId: number, isAchieved: boolean): TaskState {
  // Comes first, because a claimed task usually still reaches its target and could otherwise be
  // claimed again.
  if (finished(player).ids.includes(taskRefId)) return TaskState.TaskState_Finished;
  return isAchieved ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
}
