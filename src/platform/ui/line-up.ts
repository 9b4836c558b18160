import type { Component } from './component';
import type { FlowData } from './design-data';
import type { UIObject } from './ui-object';

/** One position in a line: a single object, or several that move together. Hidden ones move along. */
interface Item {
  all: readonly UIObject[];
  shown: readonly UIObject[];
}

/** Whether a line uses the child with this index in the design. */
export function usesChild({ items, grows, background }: FlowData, place: number): boolean {
  return !items || items.some(item => item.includes(place)) || grows === place || background?.[0] === place;
}

/** Arranges some children of a component in a row or column, and closes the gaps of hidden ones. */
export class Line {
  private readonly designedLength: number;
  private busy = false;

  /** @param made - the component's children by their index in the design. `undefined` if one could not be created. */
  constructor(
    private readonly component: Component,
    private readonly data: FlowData,
    private readonly made: readonly (UIObject | undefined)[],
  ) {
    this.designedLength = this.length(component);
  }

  lineUp(): void {
    // Resizing an item notifies the component, which calls this method again.
    if (this.busy) return;
    this.busy = true;
    this.place(this.shownItems());
    this.busy = false;
  }

  private place(items: readonly Item[]): void {
    const { gap, align } = this.data;
    const [start, length] = this.span();
    const gaps = gap * Math.max(items.length - 1, 0);
    const taken = gaps + items.reduce((sum, item) => sum + this.extent(item)[1], 0);
    const room = this.growInto(length - taken);
    const from = start + { start: 0, centre: room / 2, end: room }[align];
    let at = from;
    for (const item of items) {
      const [before, itemLength] = this.extent(item);
      for (const child of item.all) this.move(child, at - before);
      at += itemLength + gap;
    }
    this.fitBackground(from, length - room);
  }

  /** Gives the remaining space to the growing child. Returns the space that is left then. */
  private growInto(room: number): number {
    const { grows } = this.data;
    const child = grows === undefined ? undefined : this.made[grows];
    if (child?.parent !== this.component || !child.shown) return room;
    this.setLength(child, Math.max(this.length(child) + room, 0));
    return 0;
  }

  private fitBackground(from: number, length: number): void {
    const [place, before, after] = this.data.background ?? [];
    const background = place === undefined ? undefined : this.made[place];
    if (!background || background.destroyed) return;
    this.move(background, from - before! - this.position(background));
    // Resize it last: this notifies the outer lines, which then move the line as it is.
    this.setLength(background, length + before! + after!);
  }

  private shownItems(): Item[] {
    const { items } = this.data;
    const all = items
      ? items.map(places => places.map(place => this.made[place]))
      : this.component.children.map(child => [child]);
    const isHere = (child?: UIObject): child is UIObject => child?.parent === this.component;
    return all
      .map(item => item.filter(isHere))
      .map(item => ({ all: item, shown: item.filter(({ shown }) => shown) }))
      .filter(({ shown }) => shown.length);
  }

  /** Returns the current start and length of the line. */
  private span(): readonly [start: number, length: number] {
    const grown = this.length(this.component) - this.designedLength;
    const [start, length, startGrowth, lengthGrowth] = this.data.span ?? [0, this.designedLength, 0, 1];
    return [start + grown * startGrowth, length + grown * lengthGrowth];
  }

  private extent({ shown }: Item): readonly [from: number, length: number] {
    const from = Math.min(...shown.map(child => this.position(child)));
    const to = Math.max(...shown.map(child => this.position(child) + this.length(child)));
    return [from, to - from];
  }

  private position(child: UIObject): number {
    return this.data.direction === 'row' ? child.x : child.y;
  }

  private length(object: UIObject): number {
    return this.data.direction === 'row' ? object.width : object.height;
  }

  private setLength(child: UIObject, length: number): void {
    if (this.data.direction === 'row') child.width = length;
    else child.height = length;
  }

  private move(child: UIObject, distance: number): void {
    if (!distance) return;
    if (this.data.direction === 'row') child.x += distance;
    else child.y += distance;
  }
}
