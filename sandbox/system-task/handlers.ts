/*
 * Serves the chapters of the manual, whose tasks are rewarded one after another. `tasksOf` builds
 * a chapter's tasks with their progress, and `currentOf` picks the one that counts now. The list,
 * the claim and the badge all rely on that choice, so they agree on which reward is next.
 */
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { finish, type Task, taskOf } from '#sandbox/task/tasks';

type Chapter = RefRow<'manualRef'>;

/**
 * Table order matters: `findLast` takes the last open chapter as the latest one unlocked.
 */
const chapters = rows('manualRef').rows;

export default handlers({
  CmdManualListReqMsg: player => ({
    list: chapters.map(chapter => {
      const vo = tasksOf(player, chapter);
      return { manualRefId: chapter.refId, multiTaskVO: { vo, state: currentOf(vo).status } };
    }),
    lastUnlockManualRefId:
      chapters.findLast(chapter => isFunctionOpen(player, chapter.functionOpenId))?.refId ?? 0,
  }),

  /** Despite its name, `manualRefId` contains the id of a task. */
  CmdManualRewardReqMsg(player, { manualRefId: taskRefId }) {
    const { reward } = getRow('manualTaskRef', taskRefId, 'taskRefId');
    // Assumes that each task with a row in `manualTaskRef` is listed in some chapter.
    const chapter = chapters.find(chapter => taskIdsOf(chapter).includes(taskRefId))!;
    const task = currentOf(tasksOf(player, chapter));
    // Rewards are claimed in order: if tasks 1 and 2 are both achieved, 2 is refused until 1 is
    // claimed.
    if (task.taskRefId !== taskRefId || !isFunctionOpen(player, chapter.functionOpenId)) refuse('任务未达成');
    finish(player, task);
    player.gain(reward);
    return { manualRefId: taskRefId };
  },
});

/** Counts the chapters with a claimable reward. */
export function afterRequest(player: Player): void {
  // A chapter adds at most 1, however many of its tasks are achieved, because its current task
  // alone is checked.
  const ready = chapters.filter(
    chapter =>
      isFunctionOpen(player, chapter.functionOpenId) &&
      currentOf(tasksOf(player, chapter)).status === TaskState.TaskState_Achieved,
  );
  setBadge(player, CmdRedPointType.manual, ready.length);
}

/**
 * Ids are stored as text, such as "11,12" for tasks 11 and 12. Their order is the order of
 * claiming.
 */
const taskIdsOf = ({ manualTask }: Chapter): number[] => manualTask.split(',').map(Number);

/** The tasks of a chapter. Tasks whose progress isn't implemented stay at 0. */
function tasksOf(player: Player, chapter: Chapter): Task[] {
  return taskIdsOf(chapter).map(taskRefId => {
    const { finishCondition } = getRow('manualTaskRef', taskRefId, 'taskRefId');
    // Such a task never becomes achieved, so the chapter stops at it and later rewards stay out of
    // reach.
    const begun = { taskRefId, progress: 0, status: TaskState.TaskState_Accepted };
    return taskOf(player, taskRefId, finishCondition) ?? begun;
  });
}

/** The first task with an unclaimed reward, or the last task. */
function currentOf(tasks: readonly Task[]): Task {
  // The fallback applies once all rewards are claimed. It exists because splitting the id text
  // gives at least one task.
  return tasks.find(({ status }) => status !== TaskState.TaskState_Finished) ?? tasks.at(-1)!;
}
