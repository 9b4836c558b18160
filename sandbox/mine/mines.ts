import type { Int64 } from '#framework/proto/int64';
import type { Scores } from '#sandbox/contests/scores';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, rows, settingsOf } from '#sandbox/core/tables';

/** Who holds a mine, and how he does. Times are in seconds. */
export interface Hold {
  owner: Int64;
  since: number;
  wall: number;
  /** When its wall fell: it yields nothing any more, and nobody defends it. */
  fallen?: number;
  /** When he began to dig, or has last taken out what he had. */
  begun: number;
  /** Up to when what it yields is counted. */
  counted: number;
}

/** A week in the mine. */
export interface MineSeason {
  number: number;
  /** The mines that somebody holds, by their ids. */
  holds: Record<number, Hold | undefined>;
  /** When mines were given up, in seconds: for a while nobody guards them. */
  abandoned: Record<number, number | undefined>;
  /** How many coins everybody has dug out. */
  mined: Scores;
  /** What players have dug out and not taken, by the goods. */
  incomes: Record<Int64, Record<number, number> | undefined>;
  /** Who is going to take revenge on a player, and when, in seconds. */
  grudges: { by: Int64; against: Int64; time: number }[];
  /** Up to when the people of all servers have lived there, in milliseconds. */
  time: number;
}

export const mineSetting = settingsOf('mineConfigRef');

/** Keeps the reports of a week. */
export const archive = 'gem mine';

/** Where a mine is: its id says so. */
export interface Site {
  zone: number;
  level: number;
  /** From 1 on. */
  place: number;
}

const idOf = ({ zone, level, place }: Site): number => zone * 10_000 + level * 100 + place;

/** Refuses what is no mine. */
export function siteOf(id: number): Site {
  const site = { zone: Math.floor(id / 10_000), level: Math.floor(id / 100) % 100, place: id % 100 };
  const isThere =
    site.zone >= 1 &&
    site.zone <= mineSetting('zoneNumber') &&
    site.place >= 1 &&
    site.place <= (findRow('mineLevelRef', site.level)?.mines ?? 0);
  return isThere ? site : refuse('矿脉不存在');
}

/** The mines of a level in a zone. */
export function minesOf(zone: number, level: number): number[] {
  const { mines } = getRow('mineLevelRef', level);
  return Array.from({ length: mines }, (_mine, at) => idOf({ zone, level, place: at + 1 }));
}

export const highestLevel = (): number => rows('mineLevelRef').rows.length;

export function holdsOf({ holds }: MineSeason): { id: number; hold: Hold }[] {
  return Object.entries(holds).flatMap(([id, hold]) => (hold ? [{ id: Number(id), hold }] : []));
}

/** So long nobody guards a mine that was given up. */
const desertion = 7200;

export const isDeserted = ({ abandoned }: MineSeason, id: number, now: number): boolean =>
  now < (abandoned[id] ?? -desertion) + desertion;

/** The mine that a player holds. */
export function ownMine(season: MineSeason, { id: owner }: Pick<Player, 'id'>) {
  return holdsOf(season).find(({ hold }) => hold.owner === owner);
}

/** How long he has dug there since he has last taken something out. */
export function collectTime({ begun, fallen }: Hold, now: number): number {
  return Math.min((fallen ?? now) - begun, mineSetting('collectTimeLimit'));
}

/** Two levels of each zone yield more; others every week. */
export function isSpecial({ number }: MineSeason, { zone, level }: Pick<Site, 'zone' | 'level'>): boolean {
  return (level + 3 * zone + 5 * number) % 7 === 0;
}
