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
 * Scores for the rankings of a server. Players without a score aren't ranked.
 *
 * ```ts
 * export const rankings: Rankings = { MonsterPowerRank: ({ role }) => role.power };
 * ```
 */
export type Rankings = { readonly [Type in keyof typeof CmdRankType]?: ScoreOf };

/** @param subType - distinguishes rankings of one type, such as those of single heroes */
type ScoreOf = (player: Player, subType: string) => number | undefined;

/**
 * Rankings across all servers of a contest. Each feature builds its own:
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

/** All players of the same server with a score, the highest first. Among equal scores, older players come first. */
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

/** A player's rank on the server, from 1, or 0 without a score. */
export function rankOf(player: Player, scoreOf: ScoreOf): number {
  return ranked(player, scoreOf).findIndex(entry => entry.player === player) + 1;
}

/**
 * Minimum scores for the ranks of a ranking, from 1. `undefined` for ranks that don't exist. If no player reaches the
 * minimum, the rank stays empty.
 *
 * ```ts
 * export const minScores: MinScores = { RechargeRank: place => (place > 100 ? undefined : 180) };
 * ```
 */
export type MinScores = {
  readonly [Type in keyof typeof CmdRankType]?: (place: number) => number | undefined;
};

/** Assigns players to ranks with minimum scores. Empty ranks are `undefined`. */
export function assignRanks<Entry extends { score: number }>(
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
