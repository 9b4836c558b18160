import type { Point } from '../point';
import type { ListChild } from './design-data';

interface RowSize {
  width: number;
  height: number;
}

/** Rows that follow each other: the first and the one after the last. */
export interface RowRange {
  first: number;
  end: number;
}

type LayoutDesign = Pick<ListChild, 'layout' | 'gap' | 'crossGap' | 'padding' | 'align'>;

/**
 * Where the rows of a list lie: one below the other, side by side, or side by side in lines. It knows the sizes
 * of rows that were shown before and supposes the designed size for all others.
 */
export class ListLayout {
  /** Between rows that lie side by side. */
  readonly columnGap: number;
  /** Between rows that lie one below the other. */
  readonly lineGap: number;
  /** The direction in which the list grows. */
  readonly direction: 'x' | 'y';
  contentWidth = 0;
  contentHeight = 0;

  private readonly sizes: RowSize[] = [];
  /** The one entry in `sizes` for all rows that were never measured. */
  private supposed: RowSize = { width: 0, height: 0 };
  private measured = 0;
  private readonly places: Point[] = [];
  /** Where each row's line begins and ends along the direction, both ascending. */
  private readonly starts: number[] = [];
  private readonly ends: number[] = [];

  constructor(private readonly design: LayoutDesign) {
    const { layout = 'column', gap = 0, crossGap = gap } = design;
    this.columnGap = gap;
    this.lineGap = layout === 'wrap' ? crossGap : gap;
    this.direction = layout === 'row' ? 'x' : 'y';
  }

  get count(): number {
    return this.sizes.length;
  }

  /** Sets how many rows there are. Until one was measured they are supposed to be as large as designed. */
  setCount(count: number, designed: RowSize): void {
    if (!this.measured) this.supposed = { width: designed.width, height: designed.height };
    const known = Math.min(count, this.sizes.length);
    this.sizes.length = count;
    this.sizes.fill(this.supposed, this.measured ? known : 0);
  }

  /** Remembers how large a row is. True when that is news. */
  measure(index: number, { width, height }: RowSize): boolean {
    const known = this.sizes[index];
    const isNew = known === this.supposed;
    const changed = known.width !== width || known.height !== height;
    if (!isNew && !changed) return false;
    this.sizes[index] = { width, height };
    if (isNew) this.suppose(width, height);
    return changed;
  }

  /** Those never seen are supposed to be as large as the others are on average. */
  private suppose(width: number, height: number): void {
    const { supposed } = this;
    this.measured++;
    supposed.width += Math.round((width - supposed.width) / this.measured);
    supposed.height += Math.round((height - supposed.height) / this.measured);
  }

  placeOf(index: number): Point {
    return this.places[index];
  }

  /** Where a row's line begins and ends along the direction, with the list's margin at its first and last line. */
  spanOf(index: number): { start: number; end: number } {
    const whole = this.direction === 'x' ? this.contentWidth : this.contentHeight;
    return {
      start: this.starts[index] === this.starts[0] ? 0 : this.starts[index],
      end: this.starts[index] === this.starts.at(-1) ? whole : this.ends[index],
    };
  }

  /** The rows that are seen between two positions along the direction; always at least one, if there is any. */
  rowsBetween(from: number, to: number): RowRange {
    const first = Math.min(firstFrom(this.ends, from), Math.max(this.count - 1, 0));
    let end = Math.min(first + 1, this.count);
    while (end < this.count && this.starts[end] < to) end++;
    return { first, end };
  }

  /** Works out all places for a list of this width. */
  arrange(width: number): void {
    const { layout = 'column', padding: [top, right, bottom, left] = [0, 0, 0, 0] } = this.design;
    const room = width - left - right;
    let y = top;
    let widest = 0;
    for (let first = 0; first < this.count; ) {
      const line = this.lineFrom(first, layout === 'row' ? Number.POSITIVE_INFINITY : room);
      this.placeLine(first, line, left + this.indent(room - line.width), y);
      widest = Math.max(widest, line.width);
      y += line.height + this.lineGap;
      first = line.end;
    }
    this.places.length = this.count;
    this.starts.length = this.count;
    this.ends.length = this.count;
    this.contentWidth = left + widest + right;
    this.contentHeight = Math.max(y - this.lineGap, top) + bottom;
  }

  /** The rows from `first` on that have room side by side; at least that one. */
  private lineFrom(first: number, room: number): RowSize & { end: number } {
    let { width, height } = this.sizes[first];
    let end = first + 1;
    const alone = (this.design.layout ?? 'column') === 'column';
    for (; !alone && end < this.count; end++) {
      const next = this.sizes[end];
      if (width + this.columnGap + next.width > room) break;
      width += this.columnGap + next.width;
      height = Math.max(height, next.height);
    }
    return { width, height, end };
  }

  private placeLine(
    first: number,
    { height, end }: RowSize & { end: number },
    left: number,
    y: number,
  ): void {
    let x = left;
    for (let index = first; index < end; index++) {
      const { width } = this.sizes[index];
      this.places[index] = { x, y };
      this.starts[index] = this.direction === 'x' ? x : y;
      this.ends[index] = this.direction === 'x' ? x + width : y + height;
      x += width + this.columnGap;
    }
  }

  private indent(free: number): number {
    if (free <= 0 || !this.design.align) return 0;
    return { start: 0, centre: Math.round(free / 2), end: free }[this.design.align];
  }
}

/** The index of the first of ascending values that is not below `limit`; their number when all are. */
function firstFrom(values: readonly number[], limit: number): number {
  let low = 0;
  let high = values.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (values[middle] >= limit) high = middle;
    else low = middle + 1;
  }
  return low;
}
