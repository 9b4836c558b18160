import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { EventTasks } from '#sandbox/events/event-tasks';
import { takeExpiredRewards } from '#sandbox/task/expired-rewards';
import type { TaskProgress } from '#sandbox/task/progress';
import { achievedTasks, progressOf } from '#sandbox/task/tasks';

interface Box {
  refId: number;
  reward: readonly Goods[];
}

const rowsAndColumns = ['1,2,3', '4,5,6', '7,8,9', '1,4,7', '2,5,8', '3,6,9'];

/**
 * Creates boxes that open at certain numbers of points.
 *
 * @param type the task type that counts the points
 */
export const pointBoxes = (rows: readonly (Box & { point: number })[], type: string): EventTasks =>
  new EventTasks(
    rows,
    rows.map(({ refId: id, point: target, reward }) => ({ id, reward, condition: { type, target } })),
  );

/** Creates boxes for complete rows and columns of the array. */
export const lineBoxes = (rows: readonly Box[], type: string): EventTasks =>
  new EventTasks(
    rows,
    rows.map(({ refId: id, reward }, index) => ({
      id,
      reward,
      condition: { type, condition: rowsAndColumns[index], target: 3 },
    })),
  );

/** Tasks of a regular list. Clients have its table and use the requests for regular tasks. */
export class ListedTasks extends EventTable {
  constructor(
    rows: readonly TaskRow[],
    private readonly list: number,
  ) {
    super(rows);
  }

  override update({ player }: EventContext): void {
    takeExpiredRewards(player, this.list);
  }

  override unclaimedCount({ player }: EventContext): number {
    return achievedTasks(player, this.list).length;
  }

  override unclaimedRewards({ player }: EventContext): readonly Goods[] {
    return takeExpiredRewards(player, this.list);
  }
}

/** Returns a counter of completed tasks in an array, for `pointBoxes`, or in one of its lines, for `lineBoxes`. */
export const arrayTasksDone =
  (tasks: readonly TaskRow[]): NonNullable<TaskProgress[string]> =>
  (player, { condition }, since) => {
    const places = condition ? String(condition).split(',').map(Number) : tasks.map((_task, at) => at + 1);
    const done = places.filter(place => {
      const { finishCondition = { target: 0 } } = tasks[place - 1];
      return (progressOf(player, finishCondition, since) ?? 0) >= finishCondition.target;
    });
    return done.length;
  };
