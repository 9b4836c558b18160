/*
 * Answers requests for the war's three rankings: camps by points, and fighters by kills or damage.
 * Each goes through `enterWar`, so it shows the current or last war and refuses players for whom
 * the war isn't open.
 */
import type { Player } from '#sandbox/core/player';
import { playerCard } from '#sandbox/people/player-card';
import type { CrossRankings } from '#sandbox/people/rankings';
import { enterWar } from './entrance';
import { campOf } from './messages';
import { rankedCamps, rankedFighters } from './rewards';
import { camps } from './season';

export const crossRankings: CrossRankings = {
  CityCampPointCS(player) {
    const war = enterWar(player);
    const { points, cities } = war.season;
    const numberOf = (camp: number) => Object.values(cities).filter(city => city.camp === camp).length;
    const ranked = rankedCamps(war.season);
    const own = campOf(player);
    // `points` is indexed by camp number, while the rank is the position in the sorted list plus
    // one.
    return {
      rankInfos: ranked.map(({ camp, serverName }) => ({
        playerScore: points[camp],
        extInfo: JSON.stringify({ serverName, cityNumber: numberOf(camp), point: points[camp] }),
      })),
      myRank: ranked.findIndex(({ camp }) => camp === own) + 1,
      myScore: points[own],
      extInfo: JSON.stringify({ cityNumber: numberOf(own) }),
    };
  },
  CityPlayerKillCS: (player, { topRank }) => rankingOf(player, 'kills', topRank),
  CityPlayerDamagCS: (player, { topRank }) => rankingOf(player, 'damage', topRank),
};

/** Shows the camp that a player fights for. For bots, it may differ from their server's. */
function rankingOf(player: Player, by: 'kills' | 'damage', topRank: number) {
  const { world, season } = enterWar(player);
  const ranked = rankedFighters(season, by);
  // Searches the whole list before it is cut to `topRank`, so a player at index 79 is told rank 80
  // even if only 50 are listed. Without an entry, the index is -1, which gives rank 0 and score 0.
  const own = ranked.findIndex(({ id }) => id === player.id);
  return {
    rankInfos: ranked.slice(0, topRank).map(({ id, score }) => {
      const { camp } = season.teams.find(team => team.player === id)!;
      // Camp numbers start at 1 and follow the order of `camps`.
      const { serverName } = camps[camp - 1];
      return {
        info: playerCard(world.findPlayer(id)!).info,
        playerScore: score,
        extInfo: JSON.stringify({ serverName }),
      };
    }),
    myRank: own + 1,
    myScore: ranked[own]?.score ?? 0,
  };
}
