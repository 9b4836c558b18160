import type { Player } from '../player';
import { refuse } from '../refusal';
import { entryOf, Places } from './places';
import { runOf } from './runs';
import { visit } from './visits';

/** The ranking of an activity, as clients are told of it. It needs no name where the activity has a single one. */
export function rankingOf(player: Player, activityId: string, name?: string) {
  const jsonName = name ?? nameOfRanking(player, activityId);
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

function nameOfRanking({ world }: Player, activityId: string): string {
  const tables = Object.entries(runOf(world, activityId).activity.tables ?? {});
  const [name] = tables.find(([, table]) => table instanceof Places) ?? refuse('排行榜未开启');
  return name;
}
