import type { Int64 } from '#framework/proto/int64';
import { selectionRounds } from './calendar';
import { isIn, type Match, standingsOf, type Tournament, winnerOf } from './tournament';

const finalists = 32;

type Pair = readonly [left: Int64, right: Int64];

/** Who meets whom in a round. */
export function pairUp(tournament: Tournament, round: number): Match[] {
  const pairs = round <= selectionRounds ? selectionPairs(tournament) : knockoutPairs(tournament, round);
  return pairs.map(([left, right]) => ({ round, left, right, win: 0, reportId: '' }));
}

/** In the selection neighbours meet who haven't met yet. */
function selectionPairs(tournament: Tournament): Pair[] {
  const waiting = standingsOf(tournament).map(({ id }) => id);
  const haveMet = (a: Int64, b: Int64) => tournament.matches.some(match => isIn(a, match) && isIn(b, match));
  const pairs: Pair[] = [];
  while (waiting.length > 1) {
    const first = waiting.shift()!;
    const other = waiting.find(id => !haveMet(first, id)) ?? waiting[0];
    waiting.splice(waiting.indexOf(other), 1);
    pairs.push([first, other]);
  }
  return pairs;
}

/** Winners of neighbouring matches meet. At first the best stand as far from each other as they can. */
function knockoutPairs(tournament: Tournament, round: number): Pair[] {
  const before = tournament.matches.filter(match => match.round === round - 1);
  const best = standingsOf(tournament).map(({ id }) => id);
  const left =
    round === selectionRounds + 1 ? bracket(finalists).map(seed => best[seed]) : before.map(winnerOf);
  return Array.from({ length: left.length / 2 }, (_, at) => [left[2 * at], left[2 * at + 1]]);
}

/** The places from 0 on in the order of a bracket: 0 7 3 4 1 6 2 5 for eight. */
function bracket(size: number): number[] {
  if (size === 1) return [0];
  return bracket(size / 2).flatMap(seed => [seed, size - 1 - seed]);
}
