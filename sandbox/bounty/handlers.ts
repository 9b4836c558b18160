/*
 * Ties three campaign task types to the names of their passes, and reads the task value
 * `trialWaves` from the player's endless trial record.
 */
import { TaskType } from '#app/enum/campaign';
import { trialOf } from '#sandbox/game-copy/endless-trial/endless-trial';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';

export const taskLists: TaskLists = {
  [TaskType.GodHero]: { pass: 'shenjiangshilianzhanling' },
  [TaskType.XuZhou]: { pass: 'xuzhouzhanling' },
  [TaskType.Gem]: { pass: 'baoshizhanling' },
};

export const taskProgress: TaskProgress = {
  trialWaves: player => trialOf(player).best,
};
