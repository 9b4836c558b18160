import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';

/** A fight for a city, with a replay. */
interface Fight {
  id: number;
  battleId: string;
  attacker: string;
  defender: string;
  isWon: boolean;
  /** In seconds, like all times in this file except `Season.time`. */
  time: number;
}

interface Siege {
  /** The attacking camp. */
  camp: number;
  begins: number;
  ends: number;
}

export interface City {
  /** Number of the camp that owns the city. */
  camp: number;
  wall: number;
  /** Progress towards the next level of the wall. */
  wallValue: number;
  siege?: Siege;
  /** The latest first. */
  fights: Fight[];
}

/** An army. In `Season.teams`, armies are sorted by their arrival. */
export interface Team {
  player: Int64;
  /** A `refId` of `teamRef`. */
  type: number;
  camp: number;
  city: number;
  /** Increases with each victory and weakens the army. */
  pride: number;
  /** End of the rest after a defeat; 0 if the army isn't resting. */
  rests: number;
  /** The player's heroes in this army. Empty for bots, whose teams never change. */
  heroes: Int64[];
  lives: HpRatios;
}

interface LogLine {
  /** The city concerned. */
  city: number;
  /** May contain markup. */
  text: string;
  time: number;
}

/** A war that begins on Monday. Saved as JSON. */
export interface Season {
  /** Time up to which the war is simulated, in milliseconds. */
  time: number;
  /** Whether bots have joined. A new world has none at first. */
  hasPeople: boolean;
  cities: Record<number, City>;
  teams: Team[];
  /** Points by the camps' numbers. */
  points: Record<number, number>;
  kills: Record<number, number>;
  /** Kills and damage by player. */
  fame: Record<Int64, { kills: number; damage: number }>;
  /** Log of all cities, the latest event first. */
  log: LogLine[];
  /** Logs of players, the latest event first. Bots have none. */
  own: Record<Int64, LogLine[]>;
}

/** The war at one step of the simulation. */
export interface War {
  world: World;
  season: Season;
  /** In seconds. */
  now: number;
}

/** Each server is a camp. */
export const camps = servers.map(({ id, name }, at) => ({ camp: at + 1, serverId: id, serverName: name }));

export const campOfServer = (serverId: number): number =>
  camps.find(camp => camp.serverId === serverId)?.camp ?? 1;

const campNames = ['青龙', '白虎', '朱雀', '玄武'];
export const nameOfCamp = (camp: number): string => `${campNames[camp - 1]}军`;

export const warSetting = settingsOf('cityConfigRef');

export const isWarOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.gongchengluedi);

/** Returns a new war, in which every camp has its initial cities. */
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

/** Adds an event to the log of a player, not a bot. */
export function logPlayerEvent({ season, now }: War, player: Int64, city: number, text: string): void {
  season.own[player] = [{ city, text, time: now }, ...(season.own[player] ?? [])].slice(0, maxLogLines);
}
