import type { Int64 } from '#framework/proto/int64';
import type { Scores } from '#sandbox/contests/scores';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, rows, settingsOf } from '#sandbox/core/tables';

/** The ownership of a mine. Times are in seconds. */
export interface MineOwnership {
  owner: Int64;
  since: number;
  wall: number;
  /** Time when its wall fell. Since then, the mine yields nothing and has no defenders. */
  fallen?: number;
  /** Time when the owner occupied the mine or last claimed the income. */
  begun: number;
  /** Time up to which the income is counted. */
  counted: number;
}

/** The state of the mine during one week. */
export interface MineSeason {
  number: number;
  /** Ownership by id of the mine. */
  holds: Record<number, MineOwnership | undefined>;
  /** Time in seconds when each mine was abandoned. It has no guards for a while. */
  abandoned: Record<number, number | undefined>;
  /** Coins that each player has mined, for the rankings. */
  mined: Scores;
  /** Unclaimed income, by player and goods. */
  incomes: Record<Int64, Record<number, number> | undefined>;
  /** Planned acts of revenge. `time` is in seconds. */
  grudges: { by: Int64; against: Int64; time: number }[];
  /** Time up to which bots are simulated, in milliseconds. */
  time: number;
}

export const mineSetting = settingsOf('mineConfigRef');

/** Archive of the week's battle reports. */
export const archive = 'gem mine';

/** Position of a mine, which its id encodes. */
export interface Site {
  zone: number;
  level: number;
  /** From 1. */
  place: number;
}

const idOf = ({ zone, level, place }: Site): number => zone * 10_000 + level * 100 + place;

/** Decodes the id of a mine. Refuses invalid ones. */
export function siteOf(id: number): Site {
  const site = { zone: Math.floor(id / 10_000), level: Math.floor(id / 100) % 100, place: id % 100 };
  const isThere =
    site.zone >= 1 &&
    site.zone <= mineSetting('zoneNumber') &&
    site.place >= 1 &&
    site.place <= (findRow('mineLevelRef', site.level)?.mines ?? 0);
  return isThere ? site : refuse('矿脉不存在');
}

/** Ids of the mines at a level of a zone. */
export function minesOf(zone: number, level: number): number[] {
  const { mines } = getRow('mineLevelRef', level);
  return Array.from({ length: mines }, (_mine, at) => idOf({ zone, level, place: at + 1 }));
}

export const highestLevel = (): number => rows('mineLevelRef').rows.length;

export function holdsOf({ holds }: MineSeason): { id: number; hold: MineOwnership }[] {
  return Object.entries(holds).flatMap(([id, hold]) => (hold ? [{ id: Number(id), hold }] : []));
}

/** Seconds during which an abandoned mine has no guards. */
const unguardedTime = 7200;

export const isUnguarded = ({ abandoned }: MineSeason, id: number, now: number): boolean =>
  now < (abandoned[id] ?? -unguardedTime) + unguardedTime;

export function ownMine(season: MineSeason, { id: owner }: Pick<Player, 'id'>) {
  return holdsOf(season).find(({ hold }) => hold.owner === owner);
}

/** Seconds since the owner last claimed the income, up to the limit. */
export function collectTime({ begun, fallen }: MineOwnership, now: number): number {
  return Math.min((fallen ?? now) - begun, mineSetting('collectTimeLimit'));
}

/** Returns whether a level has a bonus this week: about two in each zone. */
export function isSpecial({ number }: MineSeason, { zone, level }: Pick<Site, 'zone' | 'level'>): boolean {
  return (level + 3 * zone + 5 * number) % 7 === 0;
}
