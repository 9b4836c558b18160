import type { Point } from '../point';
import type { ListChild } from './design-data';

interface RowSize {
  width: number;
  height: number;
}

/** A range of rows. `end` is the index after the last one. */
export interface RowRange {
  first: number;
  end: number;
}

type LayoutDesign = Pick<ListChild, 'layout' | 'gap' | 'crossGap' | 'padding' | 'align'>;

/**
 * Computes the positions of a list's rows in a column, a row or wrapped lines. Rows that were never shown count with
 * the average size of the others, at first with the designed size.
 */
export class ListLayout {
  /** Space between rows that lie side by side. */
  readonly columnGap: number;
  /** Space between rows that lie one below the other. */
  readonly lineGap: number;
  /** The axis along which the list scrolls. */
  readonly direction: 'x' | 'y';
  contentWidth = 0;
  contentHeight = 0;

  private readonly sizes: RowSize[] = [];
  /** Estimated size, which all rows that were never measured share. */
  private estimate: RowSize = { width: 0, height: 0 };
  private measured = 0;
  private readonly places: Point[] = [];
  /** Start and end of each row's line along the scroll axis, ascending. */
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

  /** Sets the number of rows. Until one is measured, all have the designed size. */
  setCount(count: number, designed: RowSize): void {
    if (!this.measured) this.estimate = { width: designed.width, height: designed.height };
    const known = Math.min(count, this.sizes.length);
    this.sizes.length = count;
    this.sizes.fill(this.estimate, this.measured ? known : 0);
  }

  /** Stores the size of a row. Returns whether it has changed. */
  measure(index: number, { width, height }: RowSize): boolean {
    const known = this.sizes[index];
    const isNew = known === this.estimate;
    const changed = known.width !== width || known.height !== height;
    if (!isNew && !changed) return false;
    this.sizes[index] = { width, height };
    if (isNew) this.updateEstimate(width, height);
    return changed;
  }

  /** Updates the estimated size to the average of the measured rows. */
  private updateEstimate(width: number, height: number): void {
    const { estimate } = this;
    this.measured++;
    estimate.width += Math.round((width - estimate.width) / this.measured);
    estimate.height += Math.round((height - estimate.height) / this.measured);
  }

  placeOf(index: number): Point {
    return this.places[index];
  }

  /**
   * Returns start and end of a row's line along the scroll axis. The first and last line include the list's padding.
   */
  spanOf(index: number): { start: number; end: number } {
    const whole = this.direction === 'x' ? this.contentWidth : this.contentHeight;
    return {
      start: this.starts[index] === this.starts[0] ? 0 : this.starts[index],
      end: this.starts[index] === this.starts.at(-1) ? whole : this.ends[index],
    };
  }

  /** Returns the rows that are visible between two positions on the scroll axis, at least one if there is any. */
  rowsBetween(from: number, to: number): RowRange {
    const first = Math.min(firstFrom(this.ends, from), Math.max(this.count - 1, 0));
    let end = Math.min(first + 1, this.count);
    while (end < this.count && this.starts[end] < to) end++;
    return { first, end };
  }

  /** Computes all positions for a list of this width. */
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

  /** Returns the rows from `first` on that fit into one line, at least one. */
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

/** Binary search in ascending values: returns the index of the first one that is not below `limit`, or the length. */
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
