import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { EventTasks } from '#sandbox/events/event-tasks';
import { lapsedRewards } from '#sandbox/task/lapsed';
import type { TaskProgress } from '#sandbox/task/progress';
import { achievedTasks, progressOf } from '#sandbox/task/tasks';

interface Box {
  refId: number;
  reward: readonly Goods[];
}

const rowsAndColumns = ['1,2,3', '4,5,6', '7,8,9', '1,4,7', '2,5,8', '3,6,9'];

/** Boxes that open one after the other, as the player has done something so often: the type of a task. */
export const pointBoxes = (rows: readonly (Box & { point: number })[], type: string): EventTasks =>
  new EventTasks(
    rows,
    rows.map(({ refId: id, point: target, reward }) => ({ id, reward, condition: { type, target } })),
  );

/** Boxes for whoever completes a row or a column of the array. */
export const lineBoxes = (rows: readonly Box[], type: string): EventTasks =>
  new EventTasks(
    rows,
    rows.map(({ refId: id, reward }, index) => ({
      id,
      reward,
      condition: { type, condition: rowsAndColumns[index], target: 3 },
    })),
  );

/** Tasks of a list that clients know by themselves, and ask for as for all such lists. */
export class ListedTasks extends EventTable {
  constructor(
    rows: readonly TaskRow[],
    private readonly list: number,
  ) {
    super(rows);
  }

  override update({ player }: EventContext): void {
    lapsedRewards(player, this.list);
  }

  override unclaimedCount({ player }: EventContext): number {
    return achievedTasks(player, this.list).length;
  }

  override unclaimedRewards({ player }: EventContext): readonly Goods[] {
    return lapsedRewards(player, this.list);
  }
}

/** How many deeds of an array are done, or those of a line, as the two kinds of boxes above ask for them. */
export const arrayTasksDone =
  (deeds: readonly TaskRow[]): NonNullable<TaskProgress[string]> =>
  (player, { condition }, since) => {
    const places = condition ? String(condition).split(',').map(Number) : deeds.map((_deed, at) => at + 1);
    const done = places.filter(place => {
      const { finishCondition = { target: 0 } } = deeds[place - 1];
      return (progressOf(player, finishCondition, since) ?? 0) >= finishCondition.target;
    });
    return done.length;
  };
