import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import { type ServerScope, seasonLength, selectionRounds, stageAt, tournamentSetting } from './calendar';

export interface Match {
  round: number;
  left: Int64;
  right: Int64;
  /** 1 if the left contestant has won, 2 for the right one, 0 before the fight. */
  win: number;
  /** Empty for matches without a replay. */
  reportId: string;
}

/** A contestant's result. */
interface Standing {
  id: Int64;
  points: number;
  battles: number;
  wins: number;
}

export interface Tournament {
  /** Time up to which the tournament is simulated, in milliseconds. */
  time: number;
  /** Sorted by power, the strongest first. */
  entrants: Int64[];
  matches: Match[];
  /**
   * The match of this round that is open for bets: its index in `matches`, and the id of its odds in `jiuZhouOddsRef`.
   */
  guess: { match: number; odds: number } | null;
  /** Final ranking of the last season, the winner first. */
  results: Standing[];
}

const tournaments = sharedState('tournaments', () => ({ ofPlaces: {} as Record<ServerScope, Tournament> }));

/** Returns the tournament of one server or of all servers. In a new world, it begins with the previous season. */
export function tournamentOf(world: World, scope: ServerScope): Tournament {
  const { ofPlaces } = tournaments(world);
  ofPlaces[scope] ??= {
    time: stageAt(scope, world.now).seasonBegins - seasonLength() - 1,
    entrants: [],
    matches: [],
    guess: null,
    results: [],
  };
  return ofPlaces[scope];
}

export const winnerOf = ({ win, left, right }: Match): Int64 => (win === 1 ? left : right);

export const isIn = (id: Int64, { left, right }: Match): boolean => left === id || right === id;

/** Returns all entrants by their last knockout round, then by their points, the best first. */
export function standingsOf({ entrants, matches }: Tournament): Standing[] {
  const standings = entrants.map(id => {
    const own = matches.filter(match => isIn(id, match));
    const fought = own.filter(({ win }) => win);
    const won = fought.filter(match => winnerOf(match) === id);
    const selected = won.filter(({ round }) => round <= selectionRounds).length;
    const knockout = own.filter(({ round }) => round > selectionRounds);
    const reached = Math.max(0, ...knockout.map(match => match.round + Number(won.includes(match))));
    const points = selected * tournamentSetting('selectionPoints');
    return { id, points, battles: fought.length, wins: won.length, reached };
  });
  return standings
    .sort((a, b) => b.reached - a.reached || b.points - a.points)
    .map(({ reached: _, ...standing }) => standing);
}
