import { Button } from './button';
import type { ListChild } from './design-data';
import type { UIObject } from './ui-object';

/** The selected items of a list. Rows that are buttons look pressed while selected. */
export class ListSelection {
  private readonly indexes = new Set<number>();
  /** If false, rows keep the state that the list's owner has set. */
  private used: boolean;

  constructor(private readonly mode: NonNullable<ListChild['selection']> = 'none') {
    this.used = mode !== 'none';
  }

  /** Indexes of the selected items, in the order selected. */
  get all(): number[] {
    return [...this.indexes];
  }

  add(index: number): void {
    this.used = true;
    this.indexes.add(index);
  }

  clear(): void {
    this.indexes.clear();
  }

  /** Updates the selection after a tap on a row. */
  tap(index: number): void {
    if (this.mode === 'multiple' && this.indexes.has(index)) {
      this.indexes.delete(index);
    } else if (this.mode !== 'none') {
      if (this.mode === 'single') this.clear();
      this.add(index);
    }
  }

  show(index: number, row: UIObject): void {
    if (this.used && row instanceof Button) row.selected = this.indexes.has(index);
  }
}
