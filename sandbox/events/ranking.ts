import type { Player } from '#sandbox/core/player';
import { EventRanking, entryOf } from './event-ranking';
import { eventTable, nameOfTable } from './running-activities';

/**
 * Returns an activity's ranking in the form that clients expect.
 *
 * @param name the ranking's table. Default: the activity's first ranking.
 */
export function rankingOf(player: Player, activityId: string, name?: string) {
  const jsonName = name ?? nameOfTable(player, activityId, EventRanking);
  const [table, context] = eventTable(player, { activityId, jsonName }, EventRanking);
  const list = table.list(context);
  return {
    activityId,
    rankInfos: list.map(entryOf),
    myRank: list.find(entry => entry.player === player)?.place ?? -1,
    myScore: table.scoreOf(context),
    endTime: table.endOf(context.run),
  };
}
