import { Component } from './component';
import { createObject } from './factory';
import type { RowRange } from './list-layout';
import { reportMissing } from './strict';
import type { UIObject } from './ui-object';

interface RowSource {
  /** Returns the address of the component for an item's row. */
  addressOf(index: number): string;
  fill(index: number, row: Component): void;
}

/**
 * The row components of a list, which show a range of its items. Rows that are no longer needed are pooled and reused.
 */
export class ListRows {
  /** Index of the item that the first child shows. */
  first = 0;

  private readonly idle = new Map<string, Component[]>();
  private readonly addresses = new Map<UIObject, string>();
  /** Rows that are up to date. */
  private readonly filled = new Set<UIObject>();

  constructor(
    private readonly list: Component,
    private readonly source: RowSource,
  ) {}

  get end(): number {
    return this.first + this.list.numChildren;
  }

  /** Marks all rows as outdated, so that they are filled again when shown. */
  invalidate(): void {
    this.filled.clear();
  }

  /** Whether exactly these rows exist and are up to date. */
  areShown({ first, end }: RowRange): boolean {
    return this.first === first && this.end === end && this.filled.size === end - first;
  }

  show({ first, end }: RowRange): void {
    const { list } = this;
    const kept = new Map<number, UIObject>();
    [...list.children].forEach((row, at) => {
      const index = this.first + at;
      if (index >= first && index < end) kept.set(index, row);
      else this.retire(row);
    });
    this.first = first;
    for (let index = first; index < end; index++) {
      const row = kept.get(index);
      if (!row || !this.filled.has(row)) this.fill(index, row);
    }
  }

  private fill(index: number, old: UIObject | undefined): void {
    const address = this.source.addressOf(index);
    let row = old as Component | undefined;
    if (!row || this.addresses.get(row) !== address) {
      if (row) this.retire(row);
      row = this.idle.get(address)?.pop() ?? this.make(address);
      this.list.addChildAt(row, index - this.first);
    }
    this.filled.add(row);
    this.source.fill(index, row);
  }

  private make(address: string): Component {
    const row = createObject(address) ?? emptyRow(address);
    this.addresses.set(row, address);
    row.opaque = true;
    return row;
  }

  private retire(row: UIObject): void {
    this.list.removeChild(row);
    this.filled.delete(row);
    const address = this.addresses.get(row) ?? '';
    const waiting = this.idle.get(address);
    if (waiting) waiting.push(row as Component);
    else this.idle.set(address, [row as Component]);
  }

  destroy(): void {
    for (const row of [...this.idle.values()].flat()) row.destroy();
    this.idle.clear();
  }
}

function emptyRow(address: string): Component {
  reportMissing('component', address);
  return new Component();
}
