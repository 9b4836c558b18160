import { FW } from '#framework/fw';
import { rangeOfGoods } from './goods-ranges';
import { RefBase } from './ref-base';
import type { RefMgrBase } from './ref-mgr-base';
import type { RefRow, SettingKey, Settings } from './ref-rows';
import type { GoodsRow, SettingRow } from './row-shapes';
import { stageTables, startTables } from './start-tables';
import type { TableName } from './table-names';

type Stage = RefRow<'stageRef_1'>;
type Item = RefRow<'itemRef_2'>;

/**
 * Reference tables: the game designers' data on heroes, goods, stages and everything else.
 *
 * ```ts
 * DI.Ref.RefMgrmonsterRef.getRef('refId', heroId)?.name;
 * ```
 */
export class Ref extends RefBase {
  static readonly __cname = 'Ref';
  static readonly instance = new Ref();

  private stages: Map<number, Stage> | undefined;
  /** Tables that failed to load. */
  private readonly missing = new Set<TableName>();

  /**
   * Loads the tables that the game always needs, and those that failed to load before. Returns false if any of them
   * failed.
   */
  async initAsync(): Promise<boolean> {
    const isLoaded = await this.preload(...startTables, ...this.missing);
    // An earlier call may have cached the stages before their tables were loaded.
    this.stages = undefined;
    return isLoaded;
  }

  /**
   * Loads tables. Returns false if any of them failed. Screens and models list theirs in `tables` instead.
   *
   * ```ts
   * await DI.Ref.preload(`taskRef_${type}`, 'equipmentRef');
   * ```
   */
  async preload(...names: readonly TableName[]): Promise<boolean> {
    const loaded = await Promise.all(names.map(name => this[`RefMgr${name}`].preloadRef()));
    names.forEach((name, at) => {
      if (loaded[at]) this.missing.delete(name);
      else this.missing.add(name);
    });
    return loaded.every(Boolean);
  }

  /** Returns a setting. Its table must be loaded, and every server must have the key; otherwise use `findSetting`. */
  setting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] {
    return this.findSetting(table, key)!;
  }

  /** Returns a setting, or `undefined` if the table lacks the key or isn't loaded yet. */
  findSetting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] | undefined {
    const manager = this[`RefMgr${table}`] as unknown as RefMgrBase<SettingRow>;
    return manager.getRef('key', key)?.value as Settings[Table][Key] | undefined;
  }

  /** Returns a stage of any kind of battle. */
  getStageRefByRefId(stageRefId: number): Stage | undefined {
    if (!this.stages) {
      this.stages = new Map();
      for (const name of stageTables) this.saveStageRef(this.stages, this[`RefMgr${name}`].getRefAll());
    }
    return this.stages.get(stageRefId);
  }

  saveStageRef(stages: Map<number, Stage>, rows: readonly Stage[]): void {
    for (const row of rows) stages.set(row.stageRefId, row);
  }

  getItemRefById(refId: number): Item | undefined {
    return this.findItem('refId', refId);
  }

  /** Returns the first item with this value in a column. Logs an error if there is none. */
  getItemRef(column: keyof Item, value: string | number): Item | undefined {
    const row = this.findItem(column, value);
    if (!row) FW.Log.error('没有找到对应的配置', column, value);
    return row;
  }

  /** Returns the row of goods of any kind. Fragments use the row of the whole goods. */
  getGoodsRef(refId: number): GoodsRow | undefined {
    const { tables = [], wholeBelow = 0 } = rangeOfGoods(refId) ?? {};
    for (const name of tables) {
      const manager = this[`RefMgr${name}`] as unknown as RefMgrBase<GoodsRow>;
      const row = manager.getRef('refId', refId - wholeBelow);
      if (row) return row;
    }
    return undefined;
  }

  /** Returns the name of goods of any kind; an empty text for an unknown id. */
  getItemNameById(refId: number): string {
    return (this.getGoodsRef(refId) ?? this.getItemRefById(refId))?.name ?? '';
  }

  private findItem(column: keyof Item, value: string | number): Item | undefined {
    return this.RefMgritemRef_2.getRef(column, value) ?? this.RefMgritemRef_30.getRef(column, value);
  }
}
