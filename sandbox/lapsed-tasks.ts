import type { Goods } from '#app/ref/row-shapes';
import { playerState } from './feature-state';
import type { Player } from './player';
import { rows } from './tables';
import { achievedTasks } from './tasks';

/** What waited in each list when it was last looked at, and since when its tasks were the same ones. */
const waiting = playerState('lapsedTasks', () => ({}) as Record<number, { start: number; tasks: number[] }>);

/**
 * The rewards that a player had earned in a list and not taken when its tasks began anew. It tells them once, and has to
 * be asked in `enter` and `afterRequest`:
 *
 * ```ts
 * sendLeftOvers(player, '豪礼任务', lapsedRewards(player, TaskShowType.Adventure));
 * ```
 */
export function lapsedRewards(player: Player, list: number): Goods[] {
  const all = waiting(player);
  const last = all[list];
  const { start = 0 } = player.world.rules.taskLists[list]?.cycle?.(player) ?? {};
  all[list] = { start, tasks: achievedTasks(player, list) };
  if (!last || last.start === start) return [];
  const tasks = rows(`taskRef_${list}` as 'taskRef_5').rows;
  return tasks.filter(({ taskRefId }) => last.tasks.includes(taskRefId)).flatMap(({ reward }) => reward);
}
