import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { contest } from '#sandbox/contests/contest';
import { bracket, pairNeighbours } from '#sandbox/contests/pairing';
import { day } from '#sandbox/core/durations';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { botsOf } from '#sandbox/people/bots';
import {
  type ArenaStage,
  arenaAt,
  arenaSetting,
  campOf,
  contestOf,
  groupRounds,
  isSupreme,
  kingContestOf,
  Phase,
} from './calendar';
import { finishContest, type Result, resultsOf } from './champions';
import { archive, type Duel, decide, isIn, winnerOf } from './duels';
import { findFighter } from './teams';

/** Eight contestants of the final. */
interface Group {
  /** 1 to 8 for the best 64 of a king contest, 9 for the winners of these groups, 1 in a supreme contest. */
  group: number;
  players: Int64[];
  /** Duels by round, in the order of the bracket. */
  rounds: Duel[][];
}

const newSeason = () => ({
  /** Players that have signed up. */
  signed: [] as Int64[],
  /** All contestants, sorted by power. */
  entrants: [] as Int64[],
  /** Preliminary duels by round. */
  rounds: [] as Duel[][],
  groups: [] as Group[],
  /** The contestant that each player expects to win. */
  guesses: {} as Record<string, Int64 | undefined>,
});

type Season = ReturnType<typeof newSeason>;

/** Minimum level of bots that take part. */
const minLevel = 30;
const groupSize = 8;
const finalGroup = 9;
/** Time before the start of a new world from which contests are simulated, so that there are champions. */
const simulatedPast = 95 * day;

/** Monthly season of twelve contests between the players of all servers. In each, only heroes of one camp can fight. */
export const campArena = contest('camp arena', {
  calendar: arenaAt,
  since: now => now - simulatedPast,
  season: newSeason,
  begins(moment) {
    const { world, stage, season } = moment;
    const { status } = stage;
    if (status === Phase.signUp) clearReports(world, archive);
    if (status === Phase.admission) season.entrants = entrantsOf(moment);
    if (status === Phase.preliminary) season.rounds.push(playRound(moment));
    if (status === Phase.guessing) season.groups = drawGroups(moment);
    if (status === Phase.final) playFinal(moment);
  },
});

interface Moment {
  world: World;
  stage: ArenaStage;
  season: Season;
}

/** Returns the contestants of a king contest that qualify for the camp's supreme contest. */
export function promotedTo(world: World, sportId: number): readonly Int64[] {
  const results = resultsOf(world, kingContestOf(contestOf(sportId)));
  return results.slice(0, arenaSetting('promoted')).map(({ id }) => id);
}

export const isOpenFor = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.zhenyingjingji);

/** Returns the contestants: players that have signed up or qualified. The remaining slots go to the strongest bots. */
function entrantsOf({ world, stage, season }: Moment): Int64[] {
  const isLast = isSupreme(contestOf(stage.sportId));
  const invited = isLast ? promotedTo(world, stage.sportId) : season.signed;
  const bots = botsOf(world).filter(({ role }) => role.level >= minLevel);
  const computers = rows('jiuZhouAiRef').rows.map(({ index }) => index);
  const powers = new Map(
    [...invited, ...bots.map(({ id }) => id), ...computers].map(id => [id, findFighter(world, id).power]),
  );
  const byPower = (one: Int64, other: Int64) => powers.get(other)! - powers.get(one)!;
  const others = [...powers.keys()].filter(id => !invited.includes(id)).sort(byPower);
  const places = arenaSetting(isLast ? 'promoted' : 'entrants');
  return [...invited, ...others.slice(0, Math.max(places - invited.length, 0))].sort(byPower);
}

// ---- Preliminaries

/** Returns the ranking of the preliminaries. With equal scores, the stronger contestant comes first. */
export function standings({ entrants, rounds }: Season): Result[] {
  const perWin = arenaSetting('winScore');
  const scores = new Map(entrants.map(id => [id, 0]));
  const add = (id: Int64 | undefined, wins: number) =>
    id !== undefined && scores.set(id, (scores.get(id) ?? 0) + wins * perWin);
  for (const { atk, def, wins = 0 } of rounds.flat()) {
    add(atk, wins);
    add(def, 3 - wins);
  }
  return [...scores].map(([id, score]) => ({ id, score })).sort((one, other) => other.score - one.score);
}

function playRound(moment: Moment): Duel[] {
  const { season } = moment;
  const keyOf = (one: Int64, other?: Int64) => `${one} ${other}`;
  const duels = season.rounds.flat();
  const met = new Set(duels.flatMap(({ atk, def }) => [keyOf(atk!, def), keyOf(def ?? 0, atk)]));
  const pairs = pairNeighbours(
    standings(season).map(({ id }) => id),
    (one, other) => met.has(keyOf(one, other)),
    id => met.has(keyOf(id)),
  );
  return pairs.map(([atk, def]) => fought(moment, { atk, def, fights: [] }));
}

function fought({ world, stage }: Moment, duel: Duel, isFamous = false): Duel {
  decide(duel, { world, camp: campOf(contestOf(stage.sportId)), time: stage.begins, isFamous });
  return duel;
}

// ---- Final

/** Returns eight groups with the best 64 or, in a supreme contest, one group with the best eight. */
function drawGroups({ stage, season }: Moment): Group[] {
  // The contest was skipped, because no player was online.
  if (!season.entrants.length) return [];
  const count = isSupreme(contestOf(stage.sportId)) ? 1 : groupSize;
  const best = standings(season).map(({ id }) => id);
  const places = bracket(count * groupSize).map(seed => best.at(seed));
  return Array.from({ length: count }, (_, at) =>
    drawGroup(at + 1, places.slice(at * groupSize, (at + 1) * groupSize)),
  );
}

function drawGroup(group: number, players: readonly (Int64 | undefined)[]): Group {
  return { group, players: players.filter(id => id !== undefined), rounds: [pairsOf(players)] };
}

function pairsOf(players: readonly (Int64 | undefined)[]): Duel[] {
  return Array.from({ length: players.length / 2 }, (_, at) => ({
    atk: players[2 * at],
    def: players[2 * at + 1],
    fights: [],
  }));
}

/** Plays one round of the final. In a king contest, the winners of the eight groups then fight in a ninth one. */
function playFinal(moment: Moment): void {
  const { world, stage, season } = moment;
  const { groups } = season;
  if (!groups.length) return;
  const isLast = isSupreme(contestOf(stage.sportId)) || stage.round > groupRounds;
  const round = ((stage.round - 1) % groupRounds) + 1;
  const playing = isLast ? groups.slice(-1) : groups;
  for (const { rounds } of playing) {
    if (round > 1) rounds.push(pairsOf(rounds[round - 2].map(winnerOf)));
    for (const duel of rounds[round - 1]) fought(moment, duel, true);
  }
  if (round < groupRounds) return;
  const winners = playing.map(({ rounds }) => winnerOf(rounds.at(-1)![0]));
  if (isLast) finishContest(world, stage, finalRanking(season), season.guesses);
  else groups.push(drawGroup(finalGroup, winners));
}

/** Returns all contestants, sorted by their progress in the final, then by score. */
function finalRanking(season: Season): Result[] {
  const duels = season.groups.flatMap(({ rounds }) => rounds.flat());
  const [last] = season.groups.at(-1)!.rounds.at(-1)!;
  const reached = (id: Int64) => duels.filter(duel => isIn(id, duel)).length + Number(winnerOf(last) === id);
  return standings(season)
    .map(standing => ({ ...standing, reached: reached(standing.id) }))
    .sort((one, other) => other.reached - one.reached)
    .map(({ id, score }) => ({ id, score }));
}
