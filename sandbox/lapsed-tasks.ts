import type { Goods } from '#app/ref/row-shapes';
import { playerState } from './core/feature-state';
import type { Player } from './core/player';
import { rows } from './core/tables';
import { achievedTasks } from './tasks';

interface Waiting {
  /** Since when the tasks were the same ones. */
  start: number;
  tasks: number[];
  /** Those for which the list's pass has something besides. */
  high?: number[];
}

/** What waited in each list when it was last looked at. */
const waiting = playerState('lapsedTasks', () => ({}) as Record<number, Waiting>);

/**
 * The rewards that a player had earned in a list and not taken when its tasks began anew. It tells them once, and has to
 * be asked in `afterRequest`, which follows the entrance, too. In `enter` a new player may still lack what tasks count:
 *
 * ```ts
 * sendLeftOvers(player, '豪礼任务', lapsedRewards(player, TaskShowType.Adventure));
 * ```
 */
export function lapsedRewards(player: Player, list: number): Goods[] {
  const all = waiting(player);
  const last = all[list];
  const { start = 0 } = player.world.rules.taskLists[list]?.cycle?.(player) ?? {};
  all[list] = { start, tasks: achievedTasks(player, list), high: achievedTasks(player, list, true) };
  if (!last || last.start === start) return [];
  const tasks = rows(`taskRef_${list}` as 'taskRef_5').rows;
  return tasks.flatMap(({ taskRefId, reward, highReward = [] }) => [
    ...(last.tasks.includes(taskRefId) ? reward : []),
    ...(last.high?.includes(taskRefId) ? highReward : []),
  ]);
}
