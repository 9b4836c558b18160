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
 * The reference tables: what designers decide about heroes, goods, stages and all the rest.
 *
 * ```ts
 * DI.Ref.RefMgrmonsterRef.getRef('refId', heroId)?.name;
 * ```
 */
export class Ref extends RefBase {
  static readonly __cname = 'Ref';
  static readonly instance = new Ref();

  private stages: Map<number, Stage> | undefined;
  /** What did not load when somebody needed it. */
  private readonly missing = new Set<TableName>();

  /**
   * Loads what play needs from its first moment, and what models have asked for in vain before. False when some of it
   * did not load.
   */
  async initAsync(): Promise<boolean> {
    const isLoaded = await this.preload(...startTables, ...this.missing);
    // Whoever asked for a stage too early must not leave a map without stages behind.
    this.stages = undefined;
    return isLoaded;
  }

  /**
   * Loads tables. False when some did not load. Screens and models name theirs in `tables` instead.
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

  /** What a table of settings says under a key. The table has to be loaded, and the key one that every server has. */
  setting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] {
    return this.findSetting(table, key)!;
  }

  /** The same where a server's table may lack the key, or may not be loaded yet. */
  findSetting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] | undefined {
    const manager = this[`RefMgr${table}`] as unknown as RefMgrBase<SettingRow>;
    return manager.getRef('key', key)?.value as Settings[Table][Key] | undefined;
  }

  /** A stage of any kind of battle. */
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

  /** The first item with this value in a column. Somebody relies on it: a missing one is reported. */
  getItemRef(column: keyof Item, value: string | number): Item | undefined {
    const row = this.findItem(column, value);
    if (!row) FW.Log.error('没有找到对应的配置', column, value);
    return row;
  }

  /** The row of any goods. A fragment has that of the whole thing. */
  getGoodsRef(refId: number): GoodsRow | undefined {
    const { tables = [], wholeBelow = 0 } = rangeOfGoods(refId) ?? {};
    for (const name of tables) {
      const manager = this[`RefMgr${name}`] as unknown as RefMgrBase<GoodsRow>;
      const row = manager.getRef('refId', refId - wholeBelow);
      if (row) return row;
    }
    return undefined;
  }

  /** The name of any goods; an empty text when there are none of this id. */
  getItemNameById(refId: number): string {
    return (this.getGoodsRef(refId) ?? this.getItemRefById(refId))?.name ?? '';
  }

  private findItem(column: keyof Item, value: string | number): Item | undefined {
    return this.RefMgritemRef_2.getRef(column, value) ?? this.RefMgritemRef_30.getRef(column, value);
  }
}
