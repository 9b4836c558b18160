import type { Int64 } from '#framework/proto/int64';
import { sharedState } from '#sandbox/core/feature-state';
import type { World } from '#sandbox/core/world';
import { type Place, seasonLength, selectionRounds, stageAt, tournamentSetting } from './calendar';

export interface Match {
  round: number;
  left: Int64;
  right: Int64;
  /** 1 when the left one has won, 2 when the right one has, 0 before that. */
  win: number;
  /** Empty where nobody watches. */
  reportId: string;
}

/** What somebody has reached in a season. */
interface Standing {
  id: Int64;
  points: number;
  battles: number;
  wins: number;
}

export interface Tournament {
  /** Up to when it has been played. */
  time: number;
  /** The strongest first. */
  entrants: Int64[];
  matches: Match[];
  /** The one match of the round on which all can bet: its place among `matches`, and a row of `jiuZhouOddsRef`. */
  guess: { match: number; odds: number } | null;
  /** How the last season has ended, from the winner on. */
  results: Standing[];
}

const tournaments = sharedState('tournaments', () => ({ ofPlaces: {} as Record<Place, Tournament> }));

/** The tournament of a place. A new world has one season behind it. */
export function tournamentOf(world: World, place: Place): Tournament {
  const { ofPlaces } = tournaments(world);
  ofPlaces[place] ??= {
    time: stageAt(place, world.now).seasonBegins - seasonLength() - 1,
    entrants: [],
    matches: [],
    guess: null,
    results: [],
  };
  return ofPlaces[place];
}

export const winnerOf = ({ win, left, right }: Match): Int64 => (win === 1 ? left : right);

export const isIn = (id: Int64, { left, right }: Match): boolean => left === id || right === id;

/** All entrants, the best first: who has come further, then who has won more in the selection. */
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
