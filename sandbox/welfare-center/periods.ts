import { TaskShowType } from '#app/enum/task';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { openingTime } from '#sandbox/core/servers';
import { getRow, rows, settingOf } from '#sandbox/core/tables';

/** A period with one kind of tasks, in milliseconds. */
export interface TaskPeriod {
  number: number;
  /** A `TaskShowType`. */
  kind: number;
  start: number;
  end: number;
}

/** The nth period since the server's opening. The kinds rotate at the same interval as the exchange shops. */
export function periodAt({ world, serverId }: Player, number: number): TaskPeriod {
  const length = settingOf('shopConfigRef', 'exchageShopPeriod') * day;
  const kinds = rows('proudGiftTaskRef').rows.map(({ type }) => type);
  const start = TimeUtil.getNowDayZero(openingTime(world, serverId)) + number * length;
  return { number, kind: kinds[number % kinds.length], start, end: start + length };
}

export function currentPeriod(player: Player): TaskPeriod {
  const { start, end } = periodAt(player, 0);
  return periodAt(player, Math.floor((player.world.now - start) / (end - start)));
}

/** The current or next period of a kind. */
export function nextPeriodOf(player: Player, kind: number): TaskPeriod {
  let turn = currentPeriod(player);
  while (turn.kind !== kind) turn = periodAt(player, turn.number + 1);
  return turn;
}

/** Price of a voyage, which is reduced while the tasks are about voyages. */
export function voyagePrice(player: Player, cost: readonly Goods[]): Goods[] {
  const isCheap = currentPeriod(player).kind === TaskShowType.Adventure;
  const thousandths = isCheap
    ? getRow('proudGiftTaskRef', TaskShowType.Adventure, 'type').effect[0].number
    : 0;
  return cost.map(({ refId, number }) => ({
    refId,
    number: Math.ceil(number - (number * thousandths) / 1000),
  }));
}
