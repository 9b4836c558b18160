import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { momentOf, monthOf } from '#features/campArena/schedule';
import type { Stage } from '#sandbox/contests/calendar';
import { minute } from '#sandbox/core/durations';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';

/** What a contest is doing: the `status` of its stage. */
export enum Phase {
  /** There is no contest for the rest of the month. */
  closed,
  signUp,
  /** Who takes part is known. */
  admission,
  preliminary,
  /** Who meets in the final is known: all can guess who will win it. */
  guessing,
  final,
  over,
}

export interface ArenaStage extends Stage {
  /** A row of `sportsTypeRef`; 0 while there is no contest. */
  sportId: number;
  /** Of the preliminaries or the final, from 1 on. */
  round: number;
  /** The first moment of the month in which the contest is held. */
  month: number;
}

type Contest = RefRow<'sportsTypeRef'>;

const supreme = 2;
/** The rounds of a group of eight; whoever wins all has won it. */
export const groupRounds = 3;

export const arenaSetting = settingsOf('sportsConfigRef');

export const contestOf = (sportId: number): Contest => getRow('sportsTypeRef', sportId, 'id');

export const isSupreme = ({ type }: Contest): boolean => type === supreme;

/** How many contests lead to the supreme ones: one for each camp. */
const camps = (): number => rows('sportsTypeRef').rows.filter(contest => !isSupreme(contest)).length;

export const campOf = ({ id }: Contest): number => ((id - 1) % camps()) + 1;

/** The king contest of the same camp. */
export const kingContestOf = (contest: Contest): number => campOf(contest);

/** The contest before one of these, or before the next ones when there is none. */
export const contestBefore = (sportId: number): Contest =>
  contestOf(sportId > 1 ? sportId - 1 : rows('sportsTypeRef').rows.length);

/** Sign-up, preliminaries and final: when each begins and ends. */
export function spansIn(month: number, { startDate, sign, groupStart, finalStart }: Contest): number[][] {
  return [sign, groupStart, finalStart].map(span => span.map(point => momentOf(month, startDate, point)));
}

type Change = Pick<ArenaStage, 'status' | 'begins' | 'round' | 'sportId'>;

function changesOf(month: number, contest: Contest): Change[] {
  const [sign, preliminaries, final] = spansIn(month, contest);
  const finalRounds = isSupreme(contest) ? groupRounds : 2 * groupRounds;
  const change = (status: Phase, begins: number, round = 0) => ({
    sportId: contest.id,
    status,
    begins,
    round,
  });
  const rounds = (status: Phase, begins: number, number: number, interval: number) =>
    Array.from({ length: number }, (_, at) => change(status, begins + at * interval, at + 1));
  const interval = arenaSetting('battleInterval') * minute;
  return [
    change(Phase.signUp, sign[0]),
    change(Phase.admission, sign[1]),
    ...rounds(Phase.preliminary, preliminaries[0], arenaSetting('preliminaryRounds'), interval),
    change(Phase.guessing, preliminaries[1]),
    ...rounds(Phase.final, final[0], finalRounds, (final[1] - final[0]) / finalRounds),
    change(Phase.over, final[1]),
  ];
}

const known = new Map<number, readonly ArenaStage[]>();

function stagesOf(month: number): readonly ArenaStage[] {
  const before = known.get(month);
  if (before) return before;
  const contests = rows('sportsTypeRef').rows;
  const changes = contests.flatMap(contest => changesOf(month, contest));
  const closes = TimeUtil.getNextDay12(changes.at(-1)!.begins);
  changes.push({ sportId: 0, status: Phase.closed, begins: closes, round: 0 });
  const [[next]] = spansIn(monthOf(month, true), contests[0]);
  const stages = changes.map((change, at) => ({
    ...change,
    month,
    season: 100 * monthNumber(month) + (change.sportId || 99),
    ends: changes[at + 1]?.begins ?? next,
  }));
  known.set(month, stages);
  return stages;
}

const firstYear = 2025;

/** Counts the months of the arena. Each is one of its seasons. */
export function monthNumber(moment: number): number {
  const { year, month } = TimeUtil.time2Date(moment);
  return (year - firstYear) * 12 + month;
}

export function arenaAt(moment: number): ArenaStage {
  const month = monthOf(moment);
  const stages = [...stagesOf(monthOf(month - 1)), ...stagesOf(month)];
  return stages.findLast(({ begins }) => begins <= moment)!;
}
