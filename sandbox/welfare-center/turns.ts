import { TaskShowType } from '#app/enum/task';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { openingTime } from '#sandbox/core/servers';
import { getRow, rows, settingOf } from '#sandbox/core/tables';

/** A period with one kind of tasks, in milliseconds. */
export interface Turn {
  number: number;
  /** A `TaskShowType`. */
  kind: number;
  start: number;
  end: number;
}

/** The nth period since the server's opening. The kinds rotate at the same interval as the exchange shops. */
export function turnOf({ world, serverId }: Player, number: number): Turn {
  const length = settingOf('shopConfigRef', 'exchageShopPeriod') * day;
  const kinds = rows('proudGiftTaskRef').rows.map(({ type }) => type);
  const start = TimeUtil.getNowDayZero(openingTime(world, serverId)) + number * length;
  return { number, kind: kinds[number % kinds.length], start, end: start + length };
}

export function currentTurn(player: Player): Turn {
  const { start, end } = turnOf(player, 0);
  return turnOf(player, Math.floor((player.world.now - start) / (end - start)));
}

/** The current or next period of a kind. */
export function nextTurnOf(player: Player, kind: number): Turn {
  let turn = currentTurn(player);
  while (turn.kind !== kind) turn = turnOf(player, turn.number + 1);
  return turn;
}

/** Price of a voyage, which is reduced while the tasks are about voyages. */
export function voyagePrice(player: Player, cost: readonly Goods[]): Goods[] {
  const isCheap = currentTurn(player).kind === TaskShowType.Adventure;
  const thousandths = isCheap
    ? getRow('proudGiftTaskRef', TaskShowType.Adventure, 'type').effect[0].number
    : 0;
  return cost.map(({ refId, number }) => ({
    refId,
    number: Math.ceil(number - (number * thousandths) / 1000),
  }));
}
