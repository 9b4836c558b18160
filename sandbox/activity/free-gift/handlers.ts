import { TaskShowType } from '#app/enum/task';
import { everyDay, type TaskLists, type TaskProgress } from '#sandbox/task/progress';

/** The free gift that players get every day. Clients know it as `freeGiftOpen`. */
export const freeGift = '1';

export const taskLists: TaskLists = { [TaskShowType.FreeGift]: { cycle: everyDay, expiryMail: false } };

/** The task is completed by logging in. Other free gifts can't be claimed. */
export const taskProgress: TaskProgress = {
  freeGift: (_player, { condition }) => (String(condition) === freeGift ? 1 : undefined),
};
