/*
 * Turns the statistics of a report into values, shares of a side's total and a mark for the best
 * fighter. The constructor converts the amounts, splits the entries by camp and computes the
 * totals and maxima once. `standingOf` then only looks these up, so it can be called for every
 * drawn row.
 */
import { CmdCampDirectionType } from '#app/generated/enums';
import type { CmdBattleReportVO, CmdStatistics } from '#app/generated/messages';
import { convertAmountsToNumbers } from '../plain-amounts';

const kinds = ['damage', 'recover', 'damageTaken'] as const;

export type Kind = (typeof kinds)[number];

interface Standing {
  value: number;
  /** Percent of the whole side's total. */
  share: number;
  /** Whether this is the highest value in the battle. */
  isBest: boolean;
}

/** Calculates the statistics of a battle. */
export class BattleTally {
  readonly left: readonly CmdStatistics[];
  readonly right: readonly CmdStatistics[];
  private readonly leftTotals: Readonly<Record<Kind, number>>;
  private readonly rightTotals: Readonly<Record<Kind, number>>;
  private readonly best: Readonly<Record<Kind, number>>;

  constructor(readonly report: CmdBattleReportVO) {
    // Must come first: the sums and maxima below need plain numbers. It works on the report's own
    // entries.
    convertAmountsToNumbers(report.statistics);
    this.left = report.statistics.filter(isLeft);
    this.right = report.statistics.filter(entry => !isLeft(entry));
    const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);
    this.leftTotals = ofEachKind(this.left, sum);
    this.rightTotals = ofEachKind(this.right, sum);
    // The 0 keeps the maximum at 0 instead of `-Infinity` when there are no entries.
    this.best = ofEachKind(report.statistics, values => Math.max(0, ...values));
  }

  get isLeftWinner(): boolean {
    return this.report.leftBattleInfo.playerInfo.playerId === this.report.winPlayerId;
  }

  /**
   * Expects an entry of this report, whose amounts are already converted. Shares are rounded one
   * by one, so three equal fighters get 33 each, 99 in total. Fighters who tie for the maximum are
   * all marked as best, but a maximum of 0 marks nobody.
   */
  standingOf(entry: CmdStatistics, kind: Kind): Standing {
    const value = amountOf(entry, kind);
    const total = (isLeft(entry) ? this.leftTotals : this.rightTotals)[kind];
    const best = this.best[kind];
    return {
      value,
      share: total ? Math.round((value / total) * 100) : 0,
      isBest: best > 0 && value === best,
    };
  }
}

function isLeft({ camp }: CmdStatistics): boolean {
  return camp === CmdCampDirectionType.LEFT;
}

/** Healing can be negative in reports. */
function amountOf(entry: CmdStatistics, kind: Kind): number {
  return kind === 'recover' ? Math.abs(entry.recover) : entry[kind];
}

/**
 * Reads through `amountOf`, so totals and maxima treat negative healing just as `standingOf` does.
 */
function ofEachKind(
  entries: readonly CmdStatistics[],
  combine: (values: readonly number[]) => number,
): Record<Kind, number> {
  const of = (kind: Kind): number => combine(entries.map(entry => amountOf(entry, kind)));
  return { damage: of('damage'), recover: of('recover'), damageTaken: of('damageTaken') };
}
