/*
 * Names the `pass` of two tower task lists and supplies two progress counters for tasks, both
 * computed from the player's tower progress whenever they are called.
 */
import { TaskType } from '#app/enum/campaign';
import type { TaskLists, TaskProgress } from '../task-progress';
import { totalStars } from '../towers/stars';
import { climbTower, passedFloors } from '../towers/tower';

export const taskLists: TaskLists = {
  [TaskType.Tower]: { pass: 'ClimbTower' },
  [TaskType.TowerS_2]: { pass: 'TrialTower' },
};

export const taskProgress: TaskProgress = {
  climbFloor: player => passedFloors(player, climbTower),
  trialStars: player => totalStars(player),
};
