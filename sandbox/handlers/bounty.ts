/*
 * Names the pass that belongs to each of three task types, and measures trialWaves by the player's
 * best in the endless trial.
 */
import { TaskType } from '#app/enum/campaign';
import { trialOf } from '../endless-trial';
import type { TaskLists, TaskProgress } from '../task-progress';

export const taskLists: TaskLists = {
  [TaskType.GodHero]: { pass: 'shenjiangshilianzhanling' },
  [TaskType.XuZhou]: { pass: 'xuzhouzhanling' },
  [TaskType.Gem]: { pass: 'baoshizhanling' },
};

export const taskProgress: TaskProgress = {
  trialWaves: player => trialOf(player).best,
};
