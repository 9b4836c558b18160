/*
 * Tells players about contests and rankings between servers, and keeps the contests moving.
 * `contest.at(world)` brings a contest to the present: it is called for each contest after a
 * request, and again when `rowOf` needs the current stage. Contests and rankings are looked up by
 * name in the world's rules, where an entry may be missing: a contest then reports zeros, while a
 * ranking is refused.
 */
import { CmdRankType } from '#app/generated/enums';
import type { CmdServerGroupFunction } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Contests } from '#sandbox/contests/contest';
import { updateServerGroups } from '#sandbox/contests/groups';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { CrossRankings } from '#sandbox/people/rankings';

export const enter = updateServerGroups;

/** Advances all contests as long as a player is online. */
export function afterRequest({ world }: Player): void {
  for (const contest of Object.values(world.rules.contests)) contest.at(world);
}

type FunctionRow = Body<CmdServerGroupFunction>;

/** Contests without rules on this server have no times. */
function rowOf({ world }: Player, group: keyof Contests): FunctionRow {
  const stage = world.rules.contests[group]?.at(world).stage;
  if (!stage) return { startTime: 0, endTime: 0, status: 0 };
  // Stages are timed in milliseconds and the message in seconds, so 90000 becomes 90. The status
  // is passed on as it is.
  return { startTime: stage.begins / 1000, endTime: stage.ends / 1000, status: stage.status };
}

export default handlers({
  CmdServerGroupLoginCSReqMsg(player, { type, playerId }) {
    // The id comes from the client and must be that of the player who is asking.
    if (playerId !== player.id) refuse('角色未登录');
    player.records.CmdServerGroupVO.get(type);
    return { type };
  },

  CmdServerGroupLogoutCSReqMsg: (_player, { type }) => ({ type }),

  CmdServerGroupFunctionReqMsg: player => ({
    ladder: rowOf(player, 'ladder'),
    silk: rowOf(player, 'silk'),
    mine: rowOf(player, 'mine'),
    threeVThree: rowOf(player, 'threeVThree'),
    peakDuel: rowOf(player, 'peakDuel'),
    city: rowOf(player, 'city'),
    culmination: rowOf(player, 'culmination'),
    bossServer: rowOf(player, 'bossServer'),
  }),

  CmdRankInfoCSReqMsg(player, request) {
    const { type } = request;
    // The enum turns the number of the type into its name, which is the key of the ranking.
    const tell = player.world.rules.crossRankings[CmdRankType[type] as keyof CrossRankings];
    // `refuse` throws, so without a ranking nothing is called.
    return { type, ...(tell ?? refuse('排行榜未开启'))(player, request) };
  },
});
