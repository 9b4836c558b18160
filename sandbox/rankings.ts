import type { CmdRankType } from '#app/generated/enums';
import type { Body, Messages } from '#framework/proto/messages';
import type { Player } from './player';

/**
 * What the players of a server are ranked by. Who gives nothing is not on the list.
 *
 * ```ts
 * export const rankings: Rankings = { MonsterPowerRank: ({ role }) => role.power };
 * ```
 */
export type Rankings = { readonly [Type in keyof typeof CmdRankType]?: ScoreOf };

/** @param subType - tells apart rankings of one type, such as those of single heroes */
type ScoreOf = (player: Player, subType: string) => number | undefined;

/**
 * Rankings over all servers that play a contest together. What each is by is up to its feature:
 *
 * ```ts
 * export const crossRankings: CrossRankings = {
 *   SilkReward: (player, { topRank }) => ({ rankInfos: … .slice(0, topRank), myRank, myScore }),
 * };
 * ```
 */
export type CrossRankings = {
  readonly [Type in keyof typeof CmdRankType]?: (
    player: Player,
    request: Messages['CmdRankInfoCSReqMsg'],
  ) => Omit<Body<Messages['CmdRankInfoCSRspMsg']>, 'type'>;
};

/** All players of his server with a score, the first place first. Whoever came earlier leads among equals. */
export function ranked(
  { world, serverId }: Player,
  scoreOf: ScoreOf,
  subType = '',
): { player: Player; score: number }[] {
  return world
    .allPlayers()
    .filter(player => player.serverId === serverId)
    .flatMap(player => ({ player, score: scoreOf(player, subType) ?? 0 }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}
