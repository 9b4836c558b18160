import { rangeOfGoods } from '#app/ref/goods-ranges';
import type { TableRules } from '#app/ref/table-rules';
import { idColumns, type Rows, ruleOf } from './join-tables';

/**
 * Finds ids that one table names and no other holds: those in columns of which the rules say so, and all goods and
 * attributes in prices, rewards and effects. Gives a line for each.
 */
export function findMissing(tables: ReadonlyMap<string, Rows>, rules: TableRules): string[] {
  const ids = new Map<string, Set<string>>();
  const missing = new Set<string>();

  const has = (table: string, id: number | string): boolean => {
    let known = ids.get(table);
    if (!known) {
      const rows = tables.get(table) ?? [];
      known = new Set(rows.map(row => String(row[idColumns(table, row, rules)[0]])));
      ids.set(table, known);
    }
    return known.has(String(id));
  };
  const stageTables = [...tables.keys()].filter(name => name.startsWith('stageRef_'));
  const isThere = (target: string, id: number | string): boolean => {
    if (target === 'stage') return stageTables.some(table => has(table, id));
    if (target !== 'goods') return has(target, id);
    const { tables: places = [], wholeBelow = 0 } = rangeOfGoods(Number(id)) ?? {};
    return places.some(table => has(table, Number(id) - wholeBelow));
  };
  const check = (place: string, target: string, id: number | string): void => {
    if (id && !isThere(target, id)) missing.add(`${place}: there is no ${target} ${id}`);
  };

  for (const [name, rows] of tables) {
    const refersTo = Object.entries(ruleOf(name, rules)?.refersTo ?? {});
    for (const row of rows) {
      const place = `${name} ${idColumns(name, row, rules).map(column => row[column])}`;
      for (const [column, target] of refersTo) {
        for (const id of idsIn(row[column])) check(`${place}, ${column}`, target, id);
      }
      for (const { refId, type } of entriesIn(Object.values(row))) {
        if (refId !== undefined) check(place, 'goods', refId);
        if (type !== undefined) check(place, 'attributeRef', type);
      }
    }
  }
  return [...missing];
}

function idsIn(value: unknown): (number | string)[] {
  if (Array.isArray(value)) return value.flatMap(idsIn);
  return typeof value === 'number' || typeof value === 'string' ? [value] : [];
}

/** The entries of goods and of attributes anywhere in a value. */
function entriesIn(value: unknown): { refId?: number; type?: number }[] {
  if (typeof value !== 'object' || !value) return [];
  const { refId, number, type, addValue, incValue } = value as Record<string, number | undefined>;
  if (refId !== undefined && number !== undefined) return [{ refId }];
  if (type !== undefined && (addValue ?? incValue) !== undefined) return [{ type }];
  return Object.values(value).flatMap(entriesIn);
}
