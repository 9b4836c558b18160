import { day, hour } from '#sandbox/core/durations';
import { settingsOf } from '#sandbox/core/tables';

/** Six rounds choose those who fight for the victory from then on, where every defeat is the last one. */
export const selectionRounds = 6;
const rounds = 11;

/** Where a tournament is held: the id of a server, or all of them together. */
export type Place = number;
export const allServers: Place = 0;

/** What goes on in a round. */
export enum Phase {
  closed,
  preparation,
  guessing,
  battle,
}

/** What a tournament is doing at some moment. Times are in milliseconds. */
export interface Stage {
  season: number;
  /** 0 between two seasons. */
  round: number;
  phase: Phase;
  /** When the phase ends. */
  endTime: number;
  seasonBegins: number;
  seasonEnds: number;
  nextSeason: number;
}

export const tournamentSetting = settingsOf('jiuZhouConfigRef');

export const seasonLength = (): number => tournamentSetting('daysBetweenSeasons') * day;

export function stageAt(place: Place, moment: number): Stage {
  const first = Date.parse(tournamentSetting(place === allServers ? 'firstSeasonCS' : 'firstSeason'));
  const phases = tournamentSetting('phaseHours').map(hours => hours * hour);
  const roundLength = phases.reduce((sum, length) => sum + length, 0);

  const season = Math.floor((moment - first) / seasonLength());
  const seasonBegins = first + season * seasonLength();
  const seasonEnds = seasonBegins + rounds * roundLength;
  const nextSeason = seasonBegins + seasonLength();
  const about = { season, seasonBegins, seasonEnds, nextSeason };
  if (moment >= seasonEnds) return { ...about, round: 0, phase: Phase.closed, endTime: nextSeason };

  const before = Math.floor((moment - seasonBegins) / roundLength);
  let endTime = seasonBegins + before * roundLength;
  let phase = Phase.closed;
  while (endTime <= moment) endTime += phases[phase++];
  return { ...about, round: before + 1, phase, endTime };
}
