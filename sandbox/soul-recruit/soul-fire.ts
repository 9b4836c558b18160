import type { Goods } from '#app/ref/row-shapes';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import type { Player } from '#sandbox/core/player';
import type { EventContext } from '#sandbox/events/event-table';
import { type EventTask, EventTasks } from '#sandbox/events/event-tasks';
import { countAction } from '#sandbox/task/actions';

const action = 'soul fire';

/** Condition of the boxes: the amount won since the event began, not the amount owned. */
export const soulFire = { type: 'soulFire', action };

export function countFire(player: Player, goods: readonly Goods[]): void {
  for (const { refId, number } of goods) if (refId === soulGoods.fire) countAction(player, action, number);
}

/** Daily tasks that fill the boxes. */
export class FireTasks extends EventTasks {
  constructor(rows: readonly EventTask[]) {
    const goals = rows.map(row => ({ ...row, id: row.taskRefId, condition: row.finishCondition }));
    super(rows, goals, { isDaily: true });
  }

  override take(context: EventContext, id: number, isHigh?: boolean): readonly Goods[] {
    const reward = super.take(context, id, isHigh);
    countFire(context.player, reward);
    return reward;
  }

  /** Drops the points for the boxes: after the event, they are worthless. */
  override unclaimedRewards(context: EventContext): readonly Goods[] {
    return super.unclaimedRewards(context).filter(({ refId }) => refId !== soulGoods.fire);
  }
}
