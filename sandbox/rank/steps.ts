import { CmdRankType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { openingTime } from '#sandbox/core/servers';
import { rows } from '#sandbox/core/tables';
import { type Rankings, ranked } from '#sandbox/people/rankings';

/** Who has reached a step of a ranking. */
interface Pass {
  step: number;
  who: Int64;
  /** In seconds. */
  time: number;
}

/** The rankings whose steps bring something, with the tables of these. */
const tables = {
  [CmdRankType.ClimbTowerRank]: 'rankRewardRef_5',
  [CmdRankType.MonsterPowerRank]: 'rankRewardRef_12',
  [CmdRankType.MainChapterRank]: 'rankRewardRef_13',
} as const;

export const stepped = Object.keys(tables).map(Number) as CmdRankType[];

/** So many are named for each step. */
const maxNamed = 10;

const passes = sharedState('rankSteps', () => ({ lists: {} as Record<string, Pass[] | undefined> }));
const taken = playerState('rankSteps', () => ({ byType: {} as Record<number, number[] | undefined> }));

export function stepsOf(type: CmdRankType) {
  return rows(tables[type as keyof typeof tables] ?? refuse('该榜单没有奖励')).rows;
}

const scoreOf = ({ world }: Player, type: CmdRankType) =>
  world.rules.rankings[CmdRankType[type] as keyof Rankings];

/** Who on the player's server has reached the steps of a ranking, the first ones first. */
export function passesOf({ world, serverId }: Player, type: CmdRankType): Pass[] {
  const { lists } = passes(world);
  const key = `${serverId}-${type}`;
  lists[key] ??= [];
  return lists[key];
}

/** Writes down which steps a player has just reached. */
export function climb(player: Player, type: CmdRankType): void {
  const score = scoreOf(player, type)?.(player, '') ?? 0;
  recordSteps(player, type, score, () => player.world.seconds);
}

/**
 * Writes down whoever has climbed unseen on the player's server. Nobody knows when that was, so he has come up evenly
 * since the server opened.
 */
export function climbAll(player: Player, type: CmdRankType): void {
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

/** The steps that somebody has reached and whose reward the player has still to take. */
export function claimableSteps(player: Player, type: CmdRankType): number[] {
  const reached = new Set(passesOf(player, type).map(({ step }) => step));
  return [...reached].filter(step => !takenBy(player, type).includes(step)).sort((a, b) => a - b);
}
