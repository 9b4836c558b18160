/*
 * Builds the two rankings of the mine, for players and for guilds, from the coins mined in the
 * current season. Scores are rounded down before places are given, so that less than one whole
 * coin earns no place.
 */
import type { CmdRankDataInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { places, rankingOf, type Scores } from '#sandbox/contests/scores';
import { guildsOf, leaderOf } from '#sandbox/guild/guild';
import type { CrossRankings } from '#sandbox/people/rankings';
import { guildScores, mine } from './season';

/** Rounds scores down and drops those below 1. */
const roundScores = (scores: Scores): Scores =>
  Object.fromEntries(
    Object.entries(scores).flatMap(([id, amount]) =>
      Math.floor(amount ?? 0) ? [[id, Math.floor(amount!)]] : [],
    ),
  );

export const mineRankings: CrossRankings = {
  MinePlayer: (player, { topRank }) =>
    rankingOf(player, roundScores(mine.at(player.world).season.mined), topRank),

  /** Ranks guilds. Each has the avatar of its leader. */
  MineGuild({ world, role }, { topRank }) {
    // Members' fractions are added before rounding: two members with 0.6 coins each give their
    // guild 1, though neither has a place among the players.
    const scores = roundScores(guildScores(world, mine.at(world).season.mined));
    const all = places(scores);
    const rankInfos = all.slice(0, topRank).flatMap((id): Body<CmdRankDataInfo>[] => {
      const guild = guildsOf(world).find(other => other.id === id);
      if (!guild) return [];
      const leader = world.findPlayer(leaderOf(guild).id);
      const { avatarId, avatarFrameId } = leader?.role ?? {};
      const { name, level } = guild;
      const info = { id, name, level, avatarRefId: avatarId, avatarFrameRefId: avatarFrameId };
      return [{ info, playerScore: scores[id] }];
    });
    // A guild without a place gives indexOf -1, thus 0 here, which is sent as rank -1, the same as
    // for a player without a guild.
    const own = role.guildId ? all.indexOf(role.guildId) + 1 : 0;
    return { rankInfos, myRank: own || -1, myScore: scores[role.guildId] ?? 0, totalSize: all.length };
  },
};
