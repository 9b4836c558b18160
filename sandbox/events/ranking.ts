import type { Player } from '#sandbox/core/player';
import { entryOf, Places } from './places';
import { nameOfTable, visit } from './visits';

/** The ranking of an activity, as clients are told of it. It needs no name where the activity has a single one. */
export function rankingOf(player: Player, activityId: string, name?: string) {
  const jsonName = name ?? nameOfTable(player, activityId, Places);
  const [table, at] = visit(player, { activityId, jsonName }, Places);
  const list = table.list(at);
  return {
    activityId,
    rankInfos: list.map(entryOf),
    myRank: list.find(entry => entry.player === player)?.place ?? -1,
    myScore: table.scoreOf(at),
    endTime: table.endOf(at.run),
  };
}
