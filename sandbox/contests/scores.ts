import type { CmdRankDataInfo, CmdRankInfoCSRspMsg } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { playerCard } from '#sandbox/people/player-card';

/** Points or damage in a season, by player id. */
export type Scores = Record<Int64, number | undefined>;

export function score(scores: Scores, id: Int64, points: number): void {
  scores[id] = (scores[id] ?? 0) + points;
}

/** Returns the ids of all players with a score, the best first. */
export function places(scores: Scores): Int64[] {
  const entries = Object.entries(scores) as [string, number][];
  return entries.sort(([, one], [, other]) => other - one).map(([id]) => Number(id));
}

/** Returns the top of a ranking and the player's own rank, in the form that `crossRankings` needs. */
export function rankingOf(
  { world, id }: Player,
  scores: Scores,
  topRank: number,
): Omit<Body<CmdRankInfoCSRspMsg>, 'type'> {
  const all = places(scores);
  const rankInfos = all.slice(0, topRank).flatMap((each): Body<CmdRankDataInfo>[] => {
    const player = world.findPlayer(each);
    if (!player) return [];
    const { info, serverId, guildName, power } = playerCard(player);
    return [{ info, playerScore: scores[each], power, extInfo: JSON.stringify({ serverId, guildName }) }];
  });
  return { rankInfos, myRank: all.indexOf(id) + 1 || -1, myScore: scores[id] ?? 0, totalSize: all.length };
}
