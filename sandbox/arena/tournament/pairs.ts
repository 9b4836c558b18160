/*
 * Decides who fights whom in a round and returns the matches undecided, with `win` 0. Selection
 * rounds pair neighbours in the standings and take earlier meetings into account. Round 7 places
 * the best 32 in a bracket, and later rounds pair the winners of the round before, whose matches
 * must all be decided.
 */
import type { Int64 } from '#framework/proto/int64';
import { bracket, type Pair, pairNeighbours } from '#sandbox/contests/pairing';
import { selectionRounds } from './calendar';
import { isIn, type Match, standingsOf, type Tournament, winnerOf } from './tournament';

const finalists = 32;

/** Returns the matches of a round. The number of entrants must be even. */
export function pairUp(tournament: Tournament, round: number): Match[] {
  const pairs = round <= selectionRounds ? selectionPairs(tournament) : knockoutPairs(tournament, round);
  return pairs.map(([left, right]) => ({ round, left, right: right!, win: 0, reportId: '' }));
}

function selectionPairs(tournament: Tournament): Pair[] {
  const haveMet = (a: Int64, b: Int64) => tournament.matches.some(match => isIn(a, match) && isIn(b, match));
  return pairNeighbours(
    standingsOf(tournament).map(({ id }) => id),
    haveMet,
  );
}

/** Pairs the winners of neighbouring matches. */
function knockoutPairs(tournament: Tournament, round: number): Pair[] {
  const before = tournament.matches.filter(match => match.round === round - 1);
  const best = standingsOf(tournament).map(({ id }) => id);
  const left =
    round === selectionRounds + 1 ? bracket(finalists).map(seed => best[seed]) : before.map(winnerOf);
  // The order of matches carries the bracket: winners of matches 0 and 1 meet in match 0 of the
  // next round, those of 2 and 3 in match 1.
  return Array.from({ length: left.length / 2 }, (_, at) => [left[2 * at], left[2 * at + 1]]);
}
