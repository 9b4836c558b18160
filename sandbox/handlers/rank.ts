/*
 * Answers with the top of a ranking and the asking player's own place in it. The number of the
 * type is turned into a name, by which the rules give the function that works out the scores.
 */
import { CmdRankType } from '#app/generated/enums';
import { playerCard } from '../player-card';
import { type Rankings, ranked } from '../rankings';
import { refuse } from '../refusal';
import { handlers } from '../rules';

export default handlers({
  CmdGetTargetRankInfoReqMsg(player, { type, topRank, rankSubType }) {
    const scoreOf =
      player.world.rules.rankings[CmdRankType[type] as keyof Rankings] ?? refuse('排行榜未开启');
    const list = ranked(player, scoreOf, rankSubType);
    // The whole list is searched, so a player below the top still learns his place. Index 0
    // becomes rank 1, and -1 means that he isn't listed.
    const place = list.findIndex(entry => entry.player === player);
    return {
      type,
      rankInfos: list.slice(0, topRank).map(({ player, score }) => ({
        info: playerCard(player).info,
        playerScore: score,
        power: player.role.power,
        extInfo: JSON.stringify({ power: player.role.power }),
      })),
      myRank: place < 0 ? -1 : place + 1,
      extInfo: JSON.stringify({ totalPower: player.role.power }),
      myScore: scoreOf(player, rankSubType ?? '') ?? 0,
    };
  },
});
