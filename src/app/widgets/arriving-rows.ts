import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** Milliseconds between two rows. */
const interval = 70;

/**
 * Shows the rows of a list one after another, each with its transition `t0`:
 *
 * ```ts
 * list.init(this, (index, row, goods) => { …; this.arriving.place(index, row); });
 * this.arriving.start(this.toolSet);
 * ```
 */
export class ArrivingRows {
  private arrived = 0;

  constructor(private readonly list: List) {}

  start(tools: ToolSet): void {
    tools.addTimer(interval, this.showNextRow, this);
  }

  get isOver(): boolean {
    return this.arrived === this.list.numItems;
  }

  /** Hides a row that hasn't appeared yet. Call it in the list's renderer. */
  place(index: number, row: Component): void {
    row.alpha = index < this.arrived ? 1 : 0;
  }

  /** Shows all remaining rows at once. */
  finish(): void {
    this.arrived = this.list.numItems;
    for (const row of this.list.children) row.alpha = 1;
  }

  private showNextRow(): void {
    const row = this.list.children[this.arrived];
    if (!row) return;
    this.arrived++;
    row.alpha = 1;
    row.tmt('t0').play();
  }
}
