import type { CmdRankType } from '#app/generated/enums';
import type { CmdRankInfoCSReqMsg, CmdRankInfoCSRspMsg } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    crossRankings?: CrossRankings;
    rankings?: Rankings;
    minScores?: MinScores;
  }
}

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
    request: CmdRankInfoCSReqMsg,
  ) => Omit<Body<CmdRankInfoCSRspMsg>, 'type'>;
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

/** A player's place among all of his server, from 1 on; 0 without a score. */
export function placeIn(player: Player, scoreOf: ScoreOf): number {
  return ranked(player, scoreOf).findIndex(entry => entry.player === player) + 1;
}

/**
 * What the places of some rankings take at least, the first of them 1; nothing for places that there are not. Those that
 * nobody has earned stay free.
 *
 * ```ts
 * export const minScores: MinScores = { RechargeRank: place => (place > 100 ? undefined : 180) };
 * ```
 */
export type MinScores = {
  readonly [Type in keyof typeof CmdRankType]?: (place: number) => number | undefined;
};

/** Who has which place in such a ranking. */
export function placed<Entry extends { score: number }>(
  entries: readonly Entry[],
  leastOf: (place: number) => number | undefined,
): (Entry | undefined)[] {
  const places: (Entry | undefined)[] = [];
  for (const entry of entries) {
    let place = places.length + 1;
    while ((leastOf(place) ?? 0) > entry.score) place++;
    if (leastOf(place) === undefined) break;
    places[place - 1] = entry;
  }
  return Array.from(places);
}
