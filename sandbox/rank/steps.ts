import { CmdRankType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { openingTime } from '#sandbox/core/servers';
import { rows } from '#sandbox/core/tables';
import { type Rankings, ranked } from '#sandbox/people/rankings';

/** A player who has reached a step of a ranking. */
interface Pass {
  step: number;
  who: Int64;
  /** Time in seconds. */
  time: number;
}

/** Tables with the steps of each ranking. */
const tables = {
  [CmdRankType.ClimbTowerRank]: 'rankRewardRef_5',
  [CmdRankType.MonsterPowerRank]: 'rankRewardRef_12',
  [CmdRankType.MainChapterRank]: 'rankRewardRef_13',
} as const;

export const rankingsWithSteps = Object.keys(tables).map(Number) as CmdRankType[];

/** Maximum number of players listed for each step. */
const maxNamed = 10;

const passes = sharedState('rankSteps', () => ({ lists: {} as Record<string, Pass[] | undefined> }));
const taken = playerState('rankSteps', () => ({ byType: {} as Record<number, number[] | undefined> }));

export function stepsOf(type: CmdRankType) {
  return rows(tables[type as keyof typeof tables] ?? refuse('该榜单没有奖励')).rows;
}

const scoreOf = ({ world }: Player, type: CmdRankType) =>
  world.rules.rankings[CmdRankType[type] as keyof Rankings];

/** Players of the same server who have reached steps of a ranking, the first ones first. */
export function passesOf({ world, serverId }: Player, type: CmdRankType): Pass[] {
  const { lists } = passes(world);
  const key = `${serverId}-${type}`;
  lists[key] ??= [];
  return lists[key];
}

/** Records the steps that a player has reached. */
export function recordOwnSteps(player: Player, type: CmdRankType): void {
  const score = scoreOf(player, type)?.(player, '') ?? 0;
  recordSteps(player, type, score, () => player.world.seconds);
}

/**
 * Records the steps that all players of the server have reached, including bots. Times are estimated: as if the scores
 * had grown evenly since the server opened.
 */
export function recordAllSteps(player: Player, type: CmdRankType): void {
  const { world, serverId } = player;
  const rule = scoreOf(player, type);
  if (!rule) return;
  const opened = openingTime(world, serverId) / 1000;
  for (const { player: climber, score } of ranked(player, rule)) {
    recordSteps(climber, type, score, target => {
      return Math.round(opened + (target / score) * (world.seconds - opened));
    });
  }
}

function recordSteps(
  player: Player,
  type: CmdRankType,
  score: number,
  timeOf: (target: number) => number,
): void {
  const list = passesOf(player, type);
  for (const { id, target } of stepsOf(type)) {
    const named = list.filter(({ step }) => step === id);
    if (score < target || named.length >= maxNamed || named.some(({ who }) => who === player.id)) continue;
    list.push({ step: id, who: player.id, time: timeOf(target) });
  }
}

export function takenBy(player: Player, type: CmdRankType): number[] {
  const { byType } = taken(player);
  byType[type] ??= [];
  return byType[type];
}

/** Steps that any player has reached and whose reward the player hasn't claimed. */
export function claimableSteps(player: Player, type: CmdRankType): number[] {
  const reached = new Set(passesOf(player, type).map(({ step }) => step));
  return [...reached].filter(step => !takenBy(player, type).includes(step)).sort((a, b) => a - b);
}
