/*
 * Displays a button until every task of its list is finished. The result is kept in `isOver`,
 * which ends the checks, so a button once hidden stays hidden.
 */
import { TaskShowType } from '#app/enum/task';
import { TaskState } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { tasksOf } from '#sandbox/task/tasks';

const gifts = playerState('summonHundred', () => ({ isOver: false }));

/** The button is displayed until all vouchers are claimed. */
export const displays: Displays = {
  SUMMON_HUNDRED: player => (gifts(player).isOver ? undefined : {}),
};

export function afterRequest(player: Player): void {
  const gift = gifts(player);
  if (gift.isOver) return;
  const tasks = tasksOf(player, TaskShowType.SummonHundred);
  // An empty list must not count as finished: `every` is true for it and would hide the button for
  // good.
  gift.isOver = tasks.length > 0 && tasks.every(({ status }) => status === TaskState.TaskState_Finished);
  if (gift.isOver) updateDisplay(player, 'SUMMON_HUNDRED');
}
