import { Component } from './component';
import { createObject } from './factory';
import type { RowRange } from './list-layout';
import { reportMissing } from './strict';
import type { UIObject } from './ui-object';

interface RowSource {
  /** The address of the component that an item's row is made from. */
  addressOf(index: number): string;
  fill(index: number, row: Component): void;
}

/**
 * The rows of a list that exist: its children, which show items that follow each other. A row that is no longer
 * needed waits as it is until another item wants one of its kind.
 */
export class ListRows {
  /** Which item the first child shows. */
  first = 0;

  private readonly idle = new Map<string, Component[]>();
  private readonly addresses = new Map<UIObject, string>();
  /** Those that show what they should. */
  private readonly filled = new Set<UIObject>();

  constructor(
    private readonly list: Component,
    private readonly source: RowSource,
  ) {}

  get end(): number {
    return this.first + this.list.numChildren;
  }

  /** Lets every row be filled again the next time it is shown. */
  forget(): void {
    this.filled.clear();
  }

  /** Whether just these exist and none waits to be filled. */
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
