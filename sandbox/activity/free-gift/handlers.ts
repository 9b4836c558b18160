import { TaskShowType } from '#app/enum/task';
import { everyDay, type TaskLists, type TaskProgress } from '#sandbox/task/progress';

/** Which of the free gifts players find every day: what clients know as `freeGiftOpen`. */
export const freeGift = '1';

export const taskLists: TaskLists = { [TaskShowType.FreeGift]: { cycle: everyDay, lapse: false } };

/** The gift is earned by being there. The others are not given out. */
export const taskProgress: TaskProgress = {
  freeGift: (_player, { condition }) => (String(condition) === freeGift ? 1 : undefined),
};
