import type { RankReward } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { rewardRanks } from '#sandbox/contests/rewards';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { camps, type Season } from './season';

/** Returns the camps by points, the best first. */
export function rankedCamps({ points }: Season) {
  return [...camps].sort((one, other) => points[other.camp] - points[one.camp]);
}

/** Returns the players by kills or damage, the best first. */
export function rankedFighters({ fame }: Season, by: 'kills' | 'damage'): { id: Int64; score: number }[] {
  return Object.entries(fame)
    .map(([id, scores]) => ({ id: Number(id), score: Math.round(scores[by]) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score);
}

/** Mails the rewards of a completed war. Players who fought share the reward for their camp's rank. */
export function rewardFighters(world: World, season: Season): void {
  const { teams } = season;
  const members = rankedCamps(season).map(({ camp }) => [
    ...new Set(teams.filter(team => team.camp === camp && season.fame[team.player]).map(team => team.player)),
  ]);
  const send = (title: string, places: Parameters<typeof rewardRanks>[1], tiers: readonly RankReward[]) =>
    rewardRanks(world, places, tiers, place => ({
      title: `攻城${title}奖励`,
      content: `攻城战已经收兵，主公${title}名列第${place}名，特奉上奖励。`,
    }));
  const ids = (by: 'kills' | 'damage') => rankedFighters(season, by).map(({ id }) => id);
  send('阵营', members, rows('cityCampPointRankRef').rows);
  send('击杀', ids('kills'), rows('cityPlayerKillRankRef').rows);
  send('伤害', ids('damage'), rows('cityPlayerDamageRankRef').rows);
}
