/*
 * Ties the towers to the task system: two task lists get their pass, and task progress is read
 * straight from floors passed and stars earned.
 */
import { TaskType } from '#app/enum/campaign';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { totalStars } from './stars';
import { climbTower, passedFloors } from './tower';

export const taskLists: TaskLists = {
  [TaskType.Tower]: { pass: 'ClimbTower' },
  [TaskType.TowerS_2]: { pass: 'TrialTower' },
};

export const taskProgress: TaskProgress = {
  climbFloor: player => passedFloors(player, climbTower),
  trialStars: player => totalStars(player),
};
