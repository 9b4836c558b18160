import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

interface FoldingListOptions<Entry> {
  /** Names of the buttons that expand and collapse an entry. */
  unfold: string;
  fold: string;
  show(row: Component, entry: Entry): void;
}

/** List in which one entry at a time is expanded. */
export class FoldingList<Entry> {
  private unfolded = 0;

  constructor(
    private readonly list: List,
    private readonly options: FoldingListOptions<Entry>,
  ) {
    list.init(this, this.showRow);
  }

  show(entries: readonly Entry[]): void {
    this.list.update(entries);
  }

  private showRow(index: number, row: Component, entry: Entry): void {
    const { unfold, fold, show } = this.options;
    row.tm2(unfold).setClick(() => this.unfold(index));
    row.tm2(fold).setClick(() => this.unfold(-1));
    show(row, entry);
    row.setSelectedPage('展开', index === this.unfolded);
  }

  private unfold(index: number): void {
    this.unfolded = index;
    this.list.refreshVirtualList();
    if (index >= 0) this.list.scrollToView(index, true);
  }
}
