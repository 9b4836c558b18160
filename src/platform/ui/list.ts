import { guarded } from '../guarded';
import { Component } from './component';
import type { ListChild } from './design-data';
import { createObject, defineKind, findDesign } from './factory';
import { ListClip } from './list-clip';
import { ListLayout, type RowRange } from './list-layout';
import { ListRows } from './list-rows';
import { ListSelection } from './list-selection';
import type { ScrollPane } from './scroll-pane';
import type { UIEvent } from './ui-event';
import type { UIClass, UIObject } from './ui-object';

type FillRow<Caller, Row, Data> = (this: Caller, index: number, row: Row, data: Data) => void;
type ClickRow<Caller, Row, Data> = (
  this: Caller,
  index: number,
  row: Row,
  data: Data,
  event: UIEvent,
) => void;
/** Returns the address of the component for a row. `undefined` for the one of the design. */
type ChooseRow<Caller, Data> = (this: Caller, index: number, data: Data) => string | undefined;

/** The caller and its functions that fill the rows and handle taps. */
interface Binding {
  caller: unknown;
  fill?: FillRow<unknown, UIObject, unknown>;
  click?: ClickRow<unknown, UIObject, unknown>;
  choose?: ChooseRow<unknown, unknown>;
}

/**
 * A list that shows one component per data entry.
 *
 * ```ts
 * const list = com.tm('列表', List);
 * list.initVirtualList(this, this.fillRow, this.onClickRow);
 * list.update(model.ranks);
 * list.scrollToView(model.ownRank, true);
 * ```
 *
 * After {@link initVirtualList} only the visible rows exist, and they are reused for other items: every fill must set
 * all properties that differ between items. Rows may have different sizes and may change them.
 */
export class List<Row extends Component = Component> extends Component {
  declare scrollPane: ScrollPane;

  private readonly places: ListLayout;
  private readonly rows: ListRows;
  private readonly selection: ListSelection;
  private binding: Binding = { caller: undefined };
  private rowClass: UIClass = Component;
  private virtual = false;
  private datas: readonly unknown[] = [];
  private busy = false;
  /** Designed length of a list with `shrinks`. Set with the first data. */
  private designedLength?: number;

  constructor(private readonly design: Omit<ListChild, 'kind' | 'box'>) {
    super();
    this.places = new ListLayout(design);
    this.selection = new ListSelection(design.selection);
    this.rows = new ListRows(this, {
      addressOf: index => this.choose(index),
      fill: (index, row) => this.fill(index, row),
    });
    const { direction } = this.places;
    if (!design.hug) this.clip(new ListClip(this, direction));
    this.makeScrollable({ x: direction === 'x', y: direction === 'y' }).onMoved = () => this.showRows();
    if (design.header) this.scrollPane.header = createObject(design.header);
  }

  // ---- Data

  /** Returns this list with the class of its rows, to access more than the methods of every component. */
  of<Type extends Component>(rowClass: UIClass<Type>): List<Type> {
    this.rowClass = rowClass;
    return this as Component as List<Type>;
  }

  /**
   * Sets the functions that fill the rows, handle taps on them and, if rows differ, choose their component. All are
   * called on `caller`. Creates a row for every item.
   */
  init<Caller, Data = unknown>(
    caller: Caller,
    fill?: FillRow<Caller, Row, Data>,
    click?: ClickRow<Caller, Row, Data>,
    choose?: ChooseRow<Caller, Data>,
  ): void {
    this.binding = { caller, fill, click, choose } as Binding;
    this.virtual = false;
  }

  /** Like {@link init}, but only the visible rows exist. For lists of any length. */
  initVirtualList<Caller, Data = unknown>(
    caller: Caller,
    fill?: FillRow<Caller, Row, Data>,
    click?: ClickRow<Caller, Row, Data>,
    choose?: ChooseRow<Caller, Data>,
  ): void {
    this.init(caller, fill, click, choose);
    this.virtual = true;
  }

  /** Shows a row for each entry. Keeps the scroll position if possible. */
  update(datas: readonly unknown[] | undefined): void {
    this.update2(datas?.length ?? 0, datas);
  }

  /** Shows `count` rows. Rows beyond the data are filled with `undefined`. */
  update2(count: number, datas: readonly unknown[] = []): void {
    this.datas = datas;
    if (this.design.shrinks) this.designedLength ??= this.length;
    this.places.setCount(count, findDesign(this.design.item) ?? { width: 0, height: 0 });
    this.arrange();
    this.refreshVirtualList();
  }

  get numItems(): number {
    return this.places.count;
  }
  set numItems(count: number) {
    this.update2(count, this.datas);
  }

  /** Fills the existing rows again. */
  refreshVirtualList(): void {
    this.rows.invalidate();
    this.showRows();
  }

  getItemDatas<Data = unknown>(): readonly Data[] {
    return this.datas as readonly Data[];
  }

  clear(): void {
    this.clearSelection();
    this.update([]);
  }

  // ---- Positions

  get columnGap(): number {
    return this.places.columnGap;
  }

  get lineGap(): number {
    return this.places.lineGap;
  }

  /** Returns the index of the child that shows an item, or −1. */
  itemIndexToChildIndex(index: number): number {
    return index >= this.rows.first && index < this.rows.end ? index - this.rows.first : -1;
  }

  childIndexToItemIndex(index: number): number {
    return this.rows.first + index;
  }

  /** Scrolls until a row is completely visible or, with `asFirst`, until it is the first visible row. */
  scrollToView(index: number, animated = false, asFirst = false): void {
    const target = () => {
      const [from, to] = this.visibleRange();
      // Rows may have been removed during the animation.
      const item = Math.min(Math.max(index, 0), this.numItems - 1);
      if (item < 0) return from;
      const { start, end } = this.places.spanOf(item);
      if (asFirst || start < from) return start;
      return end > to ? Math.min(start, from + end - to) : from;
    };
    this.scrollPane.moveTo(this.places.direction, target, animated);
  }

  /** Makes the list as long as its rows, or as its first `most` rows. */
  fitContent(most = this.numItems): void {
    // Resizing may show further rows, whose actual size changes the result. Repeat until it is stable.
    for (let tries = 0; tries < 10; tries++) {
      const end = this.numItems ? this.places.spanOf(Math.min(most, this.numItems) - 1).end : 0;
      const length = Math.min(end, this.designedLength ?? end);
      if (length === this.length) return;
      if (this.places.direction === 'x') this.width = length;
      else this.height = length;
    }
  }

  /** Size along the scroll axis. */
  private get length(): number {
    return this.places.direction === 'x' ? this.width : this.height;
  }

  /** Returns the visible range along the scroll axis. */
  private visibleRange(): [from: number, to: number] {
    const { posX, posY } = this.scrollPane;
    const from = this.places.direction === 'x' ? posX : posY;
    return [from, from + this.length];
  }

  // ---- Selection

  /** Index of the first selected item, or −1. */
  get selectedIndex(): number {
    return this.selection.all[0] ?? -1;
  }
  set selectedIndex(index: number) {
    this.selection.clear();
    if (index >= 0) this.selection.add(index);
    this.showSelection();
  }

  get selectedIndexes(): number[] {
    return this.selection.all;
  }

  addSelection(index: number, scrollIntoView = false): void {
    this.selection.add(index);
    this.showSelection();
    if (scrollIntoView) this.scrollToView(index);
  }

  clearSelection(): void {
    this.selection.clear();
    this.showSelection();
  }

  private showSelection(): void {
    for (const [at, row] of this.children.entries()) this.selection.show(this.rows.first + at, row);
  }

  // ---- Rows

  private choose(index: number): string {
    const { caller, choose } = this.binding;
    return choose?.call(caller, index, this.datas[index]) ?? this.design.item;
  }

  private fill(index: number, row: Component): void {
    const { caller, fill } = this.binding;
    row.expectClass(this.rowClass);
    this.selection.show(index, row);
    guarded(() => fill?.call(caller, index, row, this.datas[index]));
  }

  /** Creates, fills and positions the visible rows. */
  private showRows(): void {
    if (this.busy) return;
    this.busy = true;
    try {
      // Rows may be smaller than estimated, so that more are visible. Repeat until it is stable.
      for (let tries = 0; tries < 10; tries++) {
        const range = this.wantedRows();
        if (this.rows.areShown(range)) break;
        const { first } = this.rows;
        this.rows.show(range);
        this.measure(first >= range.first && first < range.end ? first : range.first);
        this.placeRows();
      }
    } finally {
      this.busy = false;
    }
    if (this.design.hug || this.designedLength !== undefined) this.fitContent();
  }

  private wantedRows(): RowRange {
    if (!this.virtual || this.design.hug) return { first: 0, end: this.numItems };
    return this.places.rowsBetween(...this.visibleRange());
  }

  /**
   * Measures the rows. Returns whether a size has changed.
   *
   * @param steady - index of the row that keeps its position on the display
   */
  private measure(steady: number): boolean {
    let changed = false;
    this.children.forEach((row, at) => {
      if (this.places.measure(this.rows.first + at, row)) changed = true;
    });
    if (changed) this.arrange(steady);
    return changed;
  }

  private arrange(steady?: number): void {
    const { places, scrollPane } = this;
    const before = steady === undefined ? 0 : places.placeOf(steady)[places.direction];
    places.arrange(this.width);
    if (steady !== undefined) {
      scrollPane.shift(places.direction, places.placeOf(steady)[places.direction] - before);
    }
    this.fitScrollPane();
  }

  private placeRows(): void {
    this.children.forEach((row, at) => {
      const { x, y } = this.places.placeOf(this.rows.first + at);
      row.setPosition(x, y);
    });
  }

  protected override fitScrollPane(): void {
    this.scrollPane.setContentSize(this.places.contentWidth, this.places.contentHeight);
  }

  /** Called when a row has changed its own size. */
  override childChanged(): void {
    if (this.busy || !this.measure(this.rows.first)) return;
    this.placeRows();
    this.showRows();
  }

  protected override resized(growthX: number, growthY: number): void {
    super.resized(growthX, growthY);
    this.arrange();
    this.placeRows();
    this.showRows();
  }

  // ---- Taps

  override get handlesChildTaps(): boolean {
    return !!this.binding.click || this.hasListener('clickItem');
  }

  protected override handleEvent(event: UIEvent): void {
    super.handleEvent(event);
    if (event.type === 'click') this.clickRow(event);
  }

  private clickRow(event: UIEvent): void {
    const row = [...event.target.selfAndParents()].find(object => object.parent === this);
    if (!row) return;
    const index = this.rows.first + this.getChildIndex(row);
    const { caller, click } = this.binding;
    this.selection.tap(index);
    this.showSelection();
    if (click) {
      // If this list lies in a row of another list, that list must not handle the tap.
      event.stop();
      guarded(() => click.call(caller, index, row, this.datas[index], event));
    }
    this.emit('clickItem', row);
  }

  override destroy(): void {
    this.busy = true;
    super.destroy();
    this.rows.destroy();
  }
}

defineKind('list', data => new List(data));
