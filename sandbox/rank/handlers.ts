/*
 * Answers requests for rankings: the leader of each one, or the top of a single one with the
 * asking player's own place. Score functions come from the rules of the world and are looked up by
 * the enum name of the type; the lists are computed anew for each request. Guilds are ranked by
 * another request's handler, and a type without a score function is treated as the ranking of an
 * event.
 */
import { CmdRankType } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { rankingOf } from '#sandbox/events/ranking';
import { playerCard } from '#sandbox/people/player-card';
import { assignRanks, type Rankings, ranked } from '#sandbox/people/rankings';

export default handlers({
  /** Returns the leading player of each ranking. */
  CmdRankInfoReqMsg(player) {
    const { rankings } = player.world.rules;
    const types = rows('rankConfigRef').rows.map(({ type }) => type as CmdRankType);
    return {
      items: types.flatMap(type => {
        // `flatMap` drops empty arrays, so a ranking that isn't available is left out of the
        // answer.
        if (type === CmdRankType.Guild) return leadingGuild(player) ?? [];
        const scoreOf = rankings[CmdRankType[type] as keyof Rankings];
        if (!scoreOf) return [];
        // `first` is undefined if nobody has a score above zero. The type is then sent without
        // `info`.
        const [first] = ranked(player, scoreOf);
        return { type, info: first && entryOf(first) };
      }),
    };
  },

  CmdGetTargetRankInfoReqMsg(player, { type, topRank, rankSubType }) {
    const { rankings, minScores } = player.world.rules;
    const name = CmdRankType[type] as keyof Rankings;
    const scoreOf = rankings[name];
    if (!scoreOf) return eventRanking(player, type, rankSubType);
    const scored = ranked(player, scoreOf, rankSubType);
    const leastOf = minScores[name];
    // Minimum scores can leave places empty. They stay in the list and are sent as empty objects,
    // so that an index still tells the place.
    const list = leastOf ? assignRanks(scored, leastOf) : scored;
    const place = list.findIndex(entry => entry?.player === player);
    return {
      type,
      rankInfos: list.slice(0, topRank).map(entry => (entry ? entryOf(entry) : {})),
      myRank: place < 0 ? -1 : place + 1,
      extInfo: JSON.stringify({ totalPower: player.role.power }),
      myScore: scoreOf(player, rankSubType ?? '') ?? 0,
    };
  },
});

/** The ranking of an event, which is identified by its activity. */
function eventRanking(player: Player, type: CmdRankType, activityId: string) {
  const { rankInfos, myRank, myScore } = rankingOf(player, activityId || refuse('排行榜未开启'));
  return { type, rankInfos, myRank, myScore };
}

function entryOf({ player, score }: { player: Player; score: number }) {
  const { power } = player.role;
  return {
    info: playerCard(player).info,
    playerScore: score,
    power,
    extInfo: JSON.stringify({ power }),
  };
}

/** The leading guild. `undefined` if the feature isn't loaded. */
function leadingGuild(player: Player) {
  const { CmdGuildLevelRankInfoReqMsg: rank } = player.world.rules.requests;
  if (!rank) return undefined;
  const first = rank(player, { index: 1 })?.rows?.[0]?.guild;
  const extInfo = first && JSON.stringify({ headRefId: first.headRefId, name: first.name });
  return { type: CmdRankType.Guild, info: first && { playerScore: first.level, extInfo } };
}
