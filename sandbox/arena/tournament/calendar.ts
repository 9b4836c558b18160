import { day, hour } from '#sandbox/core/durations';
import { settingsOf } from '#sandbox/core/tables';

/** Rounds in which all entrants fight and collect points. The best of them fight the knockout rounds. */
export const selectionRounds = 6;
const rounds = 11;

/** Servers that take part in a tournament: a server's id, or `allServers`. */
export type ServerScope = number;
export const allServers: ServerScope = 0;

/** Phase of a round. */
export enum Phase {
  closed,
  preparation,
  guessing,
  battle,
}

/** State of a tournament's schedule. Times are in milliseconds. */
export interface Stage {
  season: number;
  /** 0 between two seasons. */
  round: number;
  phase: Phase;
  /** End of the phase. */
  endTime: number;
  seasonBegins: number;
  seasonEnds: number;
  nextSeason: number;
}

export const tournamentSetting = settingsOf('jiuZhouConfigRef');

export const seasonLength = (): number => tournamentSetting('daysBetweenSeasons') * day;

export function stageAt(scope: ServerScope, moment: number): Stage {
  const first = Date.parse(tournamentSetting(scope === allServers ? 'firstSeasonCS' : 'firstSeason'));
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
