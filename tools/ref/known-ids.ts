import { rangeOfGoods } from '#app/ref/goods-ranges';
import type { TableRules } from '#app/ref/table-rules';
import { idColumns, type Rows } from './join-tables';

/** Index of the ids in all tables. */
export class KnownIds {
  private readonly ids = new Map<string, Set<string>>();

  constructor(
    private readonly tables: ReadonlyMap<string, Rows>,
    private readonly rules: TableRules,
  ) {}

  /** Whether a table has a row with this id. The targets `goods` and `stage` stand for several tables. */
  has(target: string, id: number | string): boolean {
    if (target === 'goods') return this.hasGoods(Number(id));
    if (target !== 'stage') return this.idsOf(target).has(String(id));
    return [...this.tables.keys()].some(name => name.startsWith('stageRef_') && this.has(name, id));
  }

  private hasGoods(id: number): boolean {
    const { ownTable, tables = ownTable ? [ownTable] : [], wholeBelow = 0 } = rangeOfGoods(id) ?? {};
    return tables.some(name => this.has(name, id - wholeBelow));
  }

  private idsOf(table: string): Set<string> {
    let ids = this.ids.get(table);
    if (!ids) {
      const rows = this.tables.get(table) ?? [];
      ids = new Set(rows.map(row => String(row[idColumns(table, row, this.rules)[0]])));
      this.ids.set(table, ids);
    }
    return ids;
  }
}
