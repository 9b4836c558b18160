/*
 * Describes both towers' passes for the shared pass widgets: where their offers and tasks come
 * from and when a task counts as reached. The climb pass compares the player's floor with the
 * target, while the trial pass relies on the task's status.
 */
import { DI } from '#app/controller/di';
import { TaskType } from '#app/enum/campaign';
import { TaskState } from '#app/generated/enums';
import type { Pass } from '#app/widgets/tasks/pass';

export const climbPass: Pass = {
  key: 'ClimbTower',
  offers: 'rechargeTypeRef_1301',
  tasks: TaskType.Tower,
  isReached: ({ target }) => DI.ModelMgr.ModelTower.getMyFloor() >= target,
};

export const trialPass: Pass = {
  key: 'TrialTower',
  offers: 'rechargeTypeRef_1401',
  tasks: TaskType.TowerS_2,
  isReached: ({ task }) => task.status >= TaskState.TaskState_Achieved,
};
