import { Button } from './button';
import type { ListChild } from './design-data';
import type { UIObject } from './ui-object';

/** Which items of a list are selected. Rows that are buttons stay down for them. */
export class ListSelection {
  private readonly indexes = new Set<number>();
  /** Without it rows keep the state that their list's owner gives them. */
  private used: boolean;

  constructor(private readonly mode: NonNullable<ListChild['selection']> = 'none') {
    this.used = mode !== 'none';
  }

  /** All selected items, in the order in which they were selected. */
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

  /** Does what a tap on a row does. */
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
