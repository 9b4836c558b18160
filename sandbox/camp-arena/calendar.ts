import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { momentOf, monthOf } from '#features/campArena/schedule';
import type { Stage } from '#sandbox/contests/calendar';
import { minute } from '#sandbox/core/durations';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';

/** Phase of a contest, sent as `status`. */
export enum Phase {
  /** No more contests this month. */
  closed,
  signUp,
  /** The list of contestants is final. */
  admission,
  preliminary,
  /** The finalists are known. Players can guess the winner. */
  guessing,
  final,
  over,
}

export interface ArenaStage extends Stage {
  /** A row of `sportsTypeRef`; 0 while there is no contest. */
  sportId: number;
  /** Round of the preliminaries or the final, beginning with 1. */
  round: number;
  /** Start of the month to which the contest belongs, in milliseconds. */
  month: number;
}

type Contest = RefRow<'sportsTypeRef'>;

const supreme = 2;
/** Number of knockout rounds in a group of eight. */
export const groupRounds = 3;

export const arenaSetting = settingsOf('sportsConfigRef');

export const contestOf = (sportId: number): Contest => getRow('sportsTypeRef', sportId, 'id');

export const isSupreme = ({ type }: Contest): boolean => type === supreme;

/** Returns the number of camps. Each has a king contest that qualifies for its supreme contest. */
const camps = (): number => rows('sportsTypeRef').rows.filter(contest => !isSupreme(contest)).length;

export const campOf = ({ id }: Contest): number => ((id - 1) % camps()) + 1;

/** Returns the id of the same camp's king contest. */
export const kingContestOf = (contest: Contest): number => campOf(contest);

/** Returns the previous contest. Without a current one (0), that is the last of the month. */
export const contestBefore = (sportId: number): Contest =>
  contestOf(sportId > 1 ? sportId - 1 : rows('sportsTypeRef').rows.length);

/** Returns the start and end of sign-up, preliminaries and final. */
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

const stagesByMonth = new Map<number, readonly ArenaStage[]>();

function stagesOf(month: number): readonly ArenaStage[] {
  const before = stagesByMonth.get(month);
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
  stagesByMonth.set(month, stages);
  return stages;
}

const firstYear = 2025;

/** Returns the number of a month, which identifies a season. */
export function monthNumber(moment: number): number {
  const { year, month } = TimeUtil.time2Date(moment);
  return (year - firstYear) * 12 + month;
}

export function arenaAt(moment: number): ArenaStage {
  const month = monthOf(moment);
  const stages = [...stagesOf(monthOf(month - 1)), ...stagesOf(month)];
  return stages.findLast(({ begins }) => begins <= moment)!;
}
