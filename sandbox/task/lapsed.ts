import type { Goods } from '#app/ref/row-shapes';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { sendLeftOvers } from '#sandbox/mail/left-overs';
import { achievedTasks } from './tasks';

interface Waiting {
  /** Since when the tasks were the same ones. */
  start: number;
  /** When they begin anew. */
  end?: number;
  tasks: number[];
  /** Those for which the list's pass has something besides. */
  high?: number[];
}

/** What waited in each list when it was last looked at. */
const waiting = playerState('lapsedTasks', () => ({}) as Record<number, Waiting>);

/**
 * Sends what a player had earned in a list and not taken when its tasks began anew. It has to be called in
 * `afterRequest`, which follows the entrance, too. In `enter` a new player may still lack what tasks count.
 *
 * @param what - is over, where the event itself goes on
 */
export function sendLapsed(player: Player, list: number, event: string, what?: string): void {
  const { rewards, end } = lapse(player, list);
  sendLeftOvers(player, event, rewards, what, end && end / 1000);
}

/** The same rewards where they don't come by letter. They are told once. */
export function lapsedRewards(player: Player, list: number): Goods[] {
  return lapse(player, list).rewards;
}

function lapse(player: Player, list: number): { rewards: Goods[]; end?: number } {
  const all = waiting(player);
  const last = all[list];
  const { start = 0, end } = player.world.rules.taskLists[list]?.cycle?.(player) ?? {};
  all[list] = { start, end, tasks: achievedTasks(player, list), high: achievedTasks(player, list, true) };
  if (!last || last.start === start) return { rewards: [] };
  const tasks = rows(`taskRef_${list}` as 'taskRef_5').rows;
  const rewards = tasks.flatMap(({ taskRefId, reward, highReward = [] }) => [
    ...(last.tasks.includes(taskRefId) ? reward : []),
    ...(last.high?.includes(taskRefId) ? highReward : []),
  ]);
  return { rewards, end: last.end };
}
