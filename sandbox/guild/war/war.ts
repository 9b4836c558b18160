import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { WarTimes } from './calendar';

/** A member and the member's stronghold. */
export interface Fighter {
  id: Int64;
  /** Stars that the stronghold has lost. */
  star: number;
  /** Attacks used. */
  used: number;
  /** How often the stronghold was lost, and defended. */
  lost: number;
  held: number;
  /** Stars that the member has won. */
  stars: number;
  points: number;
}

export interface Chest {
  /** Id of a row of `guildwarPoolRef`. */
  refId: number;
  /** The player who opened it, or 0. */
  by: Int64;
}

export interface Side {
  guild: Int64;
  name: string;
  serverId: number;
  /** Id of the row of `guildwarGradeRef` with the bonuses of all attackers. */
  grade: number;
  fighters: Fighter[];
  /** Empty until the war is decided. */
  chests: Chest[];
}

export interface Attack {
  /** Time in seconds. */
  time: number;
  attacker: Int64;
  defender: Int64;
  /** Difficulty: id of a row of `guildwarPointRef`. */
  way: number;
  isWon: boolean;
  stars: number;
  /** Empty for attacks that weren't simulated. */
  battleId: string;
}

export interface Front {
  sides: [Side, Side];
  attacks: Attack[];
}

export interface War {
  times: WarTimes;
  fronts: Front[];
  isDecided: boolean;
  /** Set after the reward phase, when unopened chests have been sent by mail. */
  isClosed: boolean;
}

export const starsOfStronghold = 3;
/** Attack on a stronghold that has lost all its stars. */
export const storm = 4;

export const wars = sharedState('guild war', () => ({ current: null as War | null }));

export const warSetting = settingsOf('guildwarConfigRef');

/** Stars that a side has taken from the other. */
export function starsOf({ sides }: Front, side: Side): number {
  return otherSide(sides, side).fighters.reduce((sum, { star }) => sum + star, 0);
}

export function otherSide(sides: Front['sides'], side: Side): Side {
  return sides[0] === side ? sides[1] : sides[0];
}

/** The front, side and fighter of a player. `fighter` is missing for players who joined the guild after the draw. */
export function findFighter({ world, role, id }: Player) {
  for (const front of wars(world).current?.fronts ?? []) {
    const own = front.sides.find(({ guild }) => role.guildId > 0 && guild === role.guildId);
    if (!own) continue;
    const fighter = own.fighters.find(fighter => fighter.id === id);
    return { front, own, others: otherSide(front.sides, own), fighter };
  }
  return undefined;
}

/** All players who have won stars or points, the best first. */
export function rankedFighters(world: World): { player: Player; fighter: Fighter }[] {
  const fighters = (wars(world).current?.fronts ?? []).flatMap(({ sides }) =>
    sides.flatMap(({ fighters }) => fighters),
  );
  return fighters
    .filter(({ points }) => points > 0)
    .sort((one, other) => other.stars - one.stars || other.points - one.points)
    .flatMap(fighter => {
      const player = world.findPlayer(fighter.id);
      return player ? { player, fighter } : [];
    });
}

/** The player's level in the war shop, by points won. */
export function shopLevel(points: number): { level: number; levelExp: number } {
  const levels: readonly RefRow<'guildwarShopLevelRef'>[] = rows('guildwarShopLevelRef').rows;
  let left = points;
  let level = 1;
  for (const row of levels.slice(1)) {
    if (left < row.exp) break;
    left -= row.exp;
    level = row.level;
  }
  return { level, levelExp: left };
}
