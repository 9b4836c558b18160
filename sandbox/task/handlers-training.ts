/*
 * Serves the training tasks and their badges. Requests and badges get their tasks from `stepsOf`,
 * which combines the stored progress with the unlocking rules, so a locked step looks the same
 * everywhere. Claiming a reward finishes a step, which lets the following one open.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import { finish, type Task, taskOf } from './tasks';

/** The training: tasks in several parts that unlock step by step. */
export default handlers({
  /** Lists the parts whose tasks are implemented. */
  CmdAdvancedTargetUnlockedLabelReqMsg: player => ({
    labelRefId: rows('advancedTargetLabelRef')
      .rows.map(({ labelRefId }) => labelRefId)
      .filter(label => stepsOf(player, label).length > 0),
  }),

  CmdAdvancedTargetLabelInfoReqMsg: (player, { labelRefId }) => ({
    labelRefId,
    taskVO: labelRefId.flatMap(label => stepsOf(player, label)),
  }),

  CmdAdvancedTargetFinishTaskReqMsg(player, { taskRefId }) {
    const { labelRefId, reward } = getRow('advancedTargetTaskRef', taskRefId, 'advancedTargetTaskRefId');
    // The step comes from `stepsOf` rather than `taskOf`, so that `finish` sees a locked step as
    // unaccepted, even if its condition is met.
    finish(
      player,
      stepsOf(player, labelRefId).find(step => step.taskRefId === taskRefId),
    );
    player.gain(reward);
    return { taskRefId };
  },
});

export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.Advanced_Target);
  for (const { modelRefId, labelRefId } of rows('advancedTargetModelRef').rows) {
    const steps = labelRefId.flatMap(label => stepsOf(player, label));
    const waiting = steps.filter(({ status }) => status === TaskState.TaskState_Achieved);
    // A closed function sets 0 instead of skipping the call, which would leave an earlier badge
    // lit.
    setBadge(player, CmdRedPointType.task_advancedTarget, isOpen ? waiting.length : 0, modelRefId);
  }
}

/**
 * The steps of a part. Each one unlocks when the reward of the previous one is claimed and the player's level suffices.
 */
function stepsOf(player: Player, label: number): Task[] {
  let isOpen = true;
  return (rows('advancedTargetTaskRef').where('labelRefId', label)?.rows ?? []).flatMap(row => {
    const step = taskOf(player, row.advancedTargetTaskRefId, row.finishCondition);
    // Steps without implemented progress are left out and don't block the ones after them, since
    // `isOpen` stays as it was.
    if (!step) return [];
    // Has to be computed before `isOpen` changes, or a step would depend on its own status. With
    // statuses finished, achieved, achieved, the second step is claimable and the third is locked
    // until the second is claimed.
    const isReady = isOpen && player.role.level >= (row.playerLevel ?? 0);
    isOpen &&= step.status === TaskState.TaskState_Finished;
    // The status is replaced in a copy, which leaves the object from `taskOf` unchanged.
    return isReady ? step : { ...step, status: TaskState.TaskState_UnAccepted };
  });
}
