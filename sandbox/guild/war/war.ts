import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { WarTimes } from './calendar';

/** A member with the stronghold that he holds. */
export interface Fighter {
  id: Int64;
  /** How many of his stronghold's stars are taken. */
  star: number;
  /** How often he has attacked. */
  used: number;
  /** How often his stronghold was lost, and held. */
  lost: number;
  held: number;
  /** What he has won himself. */
  stars: number;
  points: number;
}

export interface Chest {
  /** A row of `guildwarPoolRef`. */
  refId: number;
  /** Who has opened it; 0 for nobody. */
  by: Int64;
}

export interface Side {
  guild: Int64;
  name: string;
  serverId: number;
  /** How much stronger those are who attack it: a row of `guildwarGradeRef`. */
  grade: number;
  fighters: Fighter[];
  /** There are none before the war is decided. */
  chests: Chest[];
}

export interface Attack {
  /** In seconds. */
  time: number;
  attacker: Int64;
  defender: Int64;
  /** A row of `guildwarPointRef`. */
  way: number;
  isWon: boolean;
  stars: number;
  /** Empty where nobody has seen it. */
  battleId: string;
}

/** Two guilds that fight each other. */
export interface Front {
  sides: [Side, Side];
  attacks: Attack[];
}

export interface War {
  times: WarTimes;
  fronts: Front[];
  isDecided: boolean;
  /** Nobody can open a chest any more: who hasn't, has been sent one. */
  isClosed: boolean;
}

export const starsOfStronghold = 3;
/** The way to attack one that has no stars left. */
export const storm = 4;

export const wars = sharedState('guild war', () => ({ current: null as War | null }));

export const warSetting = settingsOf('guildwarConfigRef');

/** How many stars a side has taken from the other one. */
export function starsOf({ sides }: Front, side: Side): number {
  return otherSide(sides, side).fighters.reduce((sum, { star }) => sum + star, 0);
}

export function otherSide(sides: Front['sides'], side: Side): Side {
  return sides[0] === side ? sides[1] : sides[0];
}

/** Where a player's guild fights. He himself may have joined it too late. */
export function placeOf({ world, role, id }: Player) {
  for (const front of wars(world).current?.fronts ?? []) {
    const own = front.sides.find(({ guild }) => role.guildId > 0 && guild === role.guildId);
    if (!own) continue;
    const fighter = own.fighters.find(fighter => fighter.id === id);
    return { front, own, others: otherSide(front.sides, own), fighter };
  }
  return undefined;
}

/** Everybody who has won something, the best first. */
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

/** How the shop of the wars knows a player by the points that he has won. */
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
