import type { Int64 } from '#framework/proto/int64';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { servers } from '#sandbox/core/servers';
import { rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

/** A fight for a city that can be seen again. */
interface Fight {
  id: number;
  battleId: string;
  attacker: string;
  defender: string;
  isWon: boolean;
  /** In seconds, as all times in here but that of the season. */
  time: number;
}

interface Siege {
  /** Whose armies storm the city. */
  camp: number;
  begins: number;
  ends: number;
}

export interface City {
  /** Who holds it, from 1 on. */
  camp: number;
  wall: number;
  /** What is built towards the next level. */
  wallValue: number;
  siege?: Siege;
  /** The last ones, the latest first. */
  fights: Fight[];
}

/** An army somewhere on the land. Those who came first to a city stand first in the list of all. */
export interface Team {
  player: Int64;
  /** A `refId` of `teamRef`. */
  type: number;
  camp: number;
  city: number;
  /** Goes up with each victory. */
  pride: number;
  /** Until when it rests after a defeat; 0 for one that is well. */
  rests: number;
  /** Who belongs to it; nothing for people, who always march with the same ones. */
  heroes: Int64[];
  lives: HpRatios;
}

interface LogLine {
  /** The city that it tells of. */
  city: number;
  /** With markup. */
  text: string;
  time: number;
}

/** A war, from Monday on. It is saved as JSON. */
export interface Season {
  /** Up to when everybody has acted, in milliseconds. */
  time: number;
  /** Whether people have joined: at the very beginning of the world there are none. */
  hasPeople: boolean;
  cities: Record<number, City>;
  teams: Team[];
  /** By the camps' numbers. */
  points: Record<number, number>;
  kills: Record<number, number>;
  /** Who has fought, and how well. */
  fame: Record<Int64, { kills: number; damage: number }>;
  /** What happened to cities, the latest first. */
  log: LogLine[];
  /** What happened to those who are played by somebody, the latest first. */
  own: Record<Int64, LogLine[]>;
}

/** A moment of a war. */
export interface War {
  world: World;
  season: Season;
  /** In seconds. */
  now: number;
}

/** Every server forms a camp. */
export const camps = servers.map(({ id, name }, at) => ({ camp: at + 1, serverId: id, serverName: name }));

export const campOfServer = (serverId: number): number =>
  camps.find(camp => camp.serverId === serverId)?.camp ?? 1;

const campNames = ['青龙', '白虎', '朱雀', '玄武'];
export const nameOfCamp = (camp: number): string => `${campNames[camp - 1]}军`;

export const warSetting = settingsOf('cityConfigRef');

/** Every city with its first owner, and nobody on the roads. */
export function newSeason(): Season {
  const first = ({ refId, camp }: { refId: number; camp: number }): [number, City] => [
    refId,
    { camp, wall: 1, wallValue: 0, fights: [] },
  ];
  const none = () => Object.fromEntries(camps.map(({ camp }) => [camp, 0]));
  return {
    time: 0,
    hasPeople: false,
    cities: Object.fromEntries(rows('cityRef').rows.map(first)),
    teams: [],
    points: none(),
    kills: none(),
    fame: {},
    log: [],
    own: {},
  };
}

const maxLogLines = 40;

export function logCityEvent({ season, now }: War, city: number, text: string): void {
  season.log = [{ city, text, time: now }, ...season.log].slice(0, maxLogLines);
}

/** Writes into the log of somebody who is played. */
export function logPlayerEvent({ season, now }: War, player: Int64, city: number, text: string): void {
  season.own[player] = [{ city, text, time: now }, ...(season.own[player] ?? [])].slice(0, maxLogLines);
}
