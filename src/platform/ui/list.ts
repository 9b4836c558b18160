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
/** Gives the component that a row is made from; nothing for that of the design. */
type ChooseRow<Caller, Data> = (this: Caller, index: number, data: Data) => string | undefined;

/** Whose functions make the rows what they are. */
interface Binding {
  caller: unknown;
  fill?: FillRow<unknown, UIObject, unknown>;
  click?: ClickRow<unknown, UIObject, unknown>;
  choose?: ChooseRow<unknown, unknown>;
}

/**
 * Rows made from data, one component each.
 *
 * ```ts
 * const list = com.tm('列表', List);
 * list.initVirtualList(this, this.fillRow, this.onClickRow);
 * list.update(model.ranks);
 * list.scrollToView(model.ownRank, true);
 * ```
 *
 * After {@link initVirtualList} only the rows in view exist, and a row that left the view is filled again for
 * another item: every fill sets all that differs between items. A row may have any size and may change it.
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
  /** How long a list that shrinks was designed; known from its first data on. */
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

  /** This list, whose rows must be of that class: needed to use more than every component has. */
  of<Type extends Component>(rowClass: UIClass<Type>): List<Type> {
    this.rowClass = rowClass;
    return this as Component as List<Type>;
  }

  /**
   * Says who fills the rows, who hears of taps on them and, where rows differ, which component each is made from;
   * all are called on `caller`. Every item has its row all the time.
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

  /** As {@link init}, for lists of any length: only the rows in view exist. */
  initVirtualList<Caller, Data = unknown>(
    caller: Caller,
    fill?: FillRow<Caller, Row, Data>,
    click?: ClickRow<Caller, Row, Data>,
    choose?: ChooseRow<Caller, Data>,
  ): void {
    this.init(caller, fill, click, choose);
    this.virtual = true;
  }

  /** Shows a row for each entry. The list stays where it was scrolled to, as far as it still goes. */
  update(datas: readonly unknown[] | undefined): void {
    this.update2(datas?.length ?? 0, datas);
  }

  /** Shows `count` rows; those beyond the data are filled without any. */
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

  /** Fills the rows that exist again. */
  refreshVirtualList(): void {
    this.rows.forget();
    this.showRows();
  }

  getItemDatas<Data = unknown>(): readonly Data[] {
    return this.datas as readonly Data[];
  }

  clear(): void {
    this.clearSelection();
    this.update([]);
  }

  // ---- Places

  get columnGap(): number {
    return this.places.columnGap;
  }

  get lineGap(): number {
    return this.places.lineGap;
  }

  /** Which child shows an item; −1 when none does. */
  itemIndexToChildIndex(index: number): number {
    return index >= this.rows.first && index < this.rows.end ? index - this.rows.first : -1;
  }

  childIndexToItemIndex(index: number): number {
    return this.rows.first + index;
  }

  /** Scrolls just as far as it takes to see a row whole; with `asFirst` until it is the first in view. */
  scrollToView(index: number, animated = false, asFirst = false): void {
    const target = () => {
      const [from, to] = this.seen();
      // On the way there the list may get fewer rows.
      const item = Math.min(Math.max(index, 0), this.numItems - 1);
      if (item < 0) return from;
      const { start, end } = this.places.spanOf(item);
      if (asFirst || start < from) return start;
      return end > to ? Math.min(start, from + end - to) : from;
    };
    this.scrollPane.moveTo(this.places.direction, target, animated);
  }

  /** Makes the list as long as its rows, or as the first `most` of them. */
  fitContent(most = this.numItems): void {
    // Rows that come into view may turn out larger than expected, so that there is more to fit.
    for (let tries = 0; tries < 10; tries++) {
      const end = this.numItems ? this.places.spanOf(Math.min(most, this.numItems) - 1).end : 0;
      const length = Math.min(end, this.designedLength ?? end);
      if (length === this.length) return;
      if (this.places.direction === 'x') this.width = length;
      else this.height = length;
    }
  }

  /** Along the direction in which it scrolls. */
  private get length(): number {
    return this.places.direction === 'x' ? this.width : this.height;
  }

  /** From where to where the list is seen, along the direction in which it scrolls. */
  private seen(): [from: number, to: number] {
    const { posX, posY } = this.scrollPane;
    const from = this.places.direction === 'x' ? posX : posY;
    return [from, from + this.length];
  }

  // ---- Selection

  /** The first selected item; −1 without one. */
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

  /** Brings the rows in line with what is in view. */
  private showRows(): void {
    if (this.busy) return;
    this.busy = true;
    try {
      // Rows may turn out smaller than expected, so that there is room for more.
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
    return this.places.rowsBetween(...this.seen());
  }

  /** Takes in how large the rows are. The row `steady` stays where it is seen, whatever those before it do. */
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

  /** A row has changed its size by itself. */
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

  override get hearsTapsOnChildren(): boolean {
    return !!this.binding.click || this.hasListener('clickItem');
  }

  protected override heard(event: UIEvent): void {
    super.heard(event);
    if (event.type === 'click') this.clickRow(event);
  }

  private clickRow(event: UIEvent): void {
    const row = [...event.target.lineage()].find(object => object.parent === this);
    if (!row) return;
    const index = this.rows.first + this.getChildIndex(row);
    const { caller, click } = this.binding;
    this.selection.tap(index);
    this.showSelection();
    if (click) {
      // The tap is not for the row of another list that this one lies in.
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
