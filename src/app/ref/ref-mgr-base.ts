import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { retry } from '#main/retry';
import type { OpenRow } from './ref-rows';
import { RowIndex } from './row-index';
import './table-source';

type Column<Row> = string & keyof Row;

/** A value to search for. Numbers and their texts match each other: 5 finds "5". */
export type RefValue = string | number | null | undefined;

/** Milliseconds before each retry of loading a table. */
const retryDelays = [500, 2000];

/**
 * Rows of a reference table. Load it before reading it, except for the tables of `Ref.initAsync`, which are always
 * loaded in the game.
 *
 * ```ts
 * const { RefMgrskinLevelRef } = DI.Ref;
 * await RefMgrskinLevelRef.preloadRef();
 * const row = RefMgrskinLevelRef.getRef(['refId', 'level'], skinId, 3);
 * ```
 */
export class RefMgrBase<Row extends object = OpenRow> extends ScriptObject {
  private index: RowIndex<Row> | undefined;
  private loading: Promise<boolean> | undefined;

  constructor(readonly tableName: string) {
    super();
  }

  /** Loads the table once. Returns false if that failed; the next call then tries again. */
  preloadRef(): Promise<boolean> {
    this.loading ??= this.load().then(loaded => {
      if (!loaded) this.loading = undefined;
      return loaded;
    });
    return this.loading;
  }

  /** Whether the table is loaded, for callers that can do without its rows. */
  get isLoaded(): boolean {
    return !!this.index;
  }

  /** Returns the first row with these values: `getRef('refId', id)`, `getRef(['type', 'level'], type, level)`. */
  getRef(columns: Column<Row> | readonly Column<Row>[], ...values: RefValue[]): Row | undefined {
    return this.find(columns, values)?.rows[0];
  }

  /** Returns all rows with these values, in a new list. */
  getTlRef(columns: Column<Row> | readonly Column<Row>[], ...values: RefValue[]): Row[] {
    return [...(this.find(columns, values)?.rows ?? [])];
  }

  /** Returns all rows. Don't sort or change the list: it belongs to the table. */
  getRefAll(): readonly Row[] {
    return this.loaded().rows;
  }

  async getRefAsync(column: Column<Row>, value: RefValue): Promise<Row | undefined> {
    await this.preloadRef();
    return this.getRef(column, value);
  }

  async getRefAllAsync(): Promise<readonly Row[]> {
    await this.preloadRef();
    return this.getRefAll();
  }

  protected async load(): Promise<boolean> {
    const rows = await retry(() => ResourceMgr.loadJson<Row[]>(FW.refPath + this.tableName), retryDelays);
    if (rows) this.index = new RowIndex(rows);
    else this.error(`${this.tableName} does not load`);
    return !!rows;
  }

  private find(columns: string | readonly string[], values: readonly RefValue[]): RowIndex<Row> | undefined {
    if (typeof columns === 'string') return this.loaded().where(columns, values[0]);
    let found: RowIndex<Row> | undefined = this.loaded();
    columns.forEach((column, at) => {
      found = found?.where(column, values[at]);
    });
    return found;
  }

  private loaded(): RowIndex<Row> {
    if (this.index) return this.index;
    this.error(`${this.tableName} was asked before it was loaded`);
    return new RowIndex<Row>([]);
  }
}
