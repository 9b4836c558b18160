import type { TableRules } from '#app/ref/table-rules';
import { idColumns, type Rows, ruleOf } from './join-tables';
import { KnownIds } from './known-ids';

/** A reference to a row of another table. `column` is set if a table rule defines it. */
interface Reference {
  target: string;
  id: number | string;
  column?: string;
}

/**
 * Finds references to missing rows: in columns with a `refersTo` rule, and all goods and attributes in prices, rewards
 * and effects. Returns a message for each.
 */
export function findMissing(tables: ReadonlyMap<string, Rows>, rules: TableRules): string[] {
  const known = new KnownIds(tables, rules);
  const missing = new Set<string>();
  for (const [name, rows] of tables) {
    const refersTo = Object.entries(ruleOf(name, rules)?.refersTo ?? {});
    for (const row of rows) {
      const place = `${name} ${idColumns(name, row, rules).map(column => row[column])}`;
      const named = refersTo.flatMap(([column, target]) =>
        idsIn(row[column]).map((id): Reference => ({ target, id, column })),
      );
      for (const { target, id, column } of [...named, ...goodsAndAttributesIn(row)]) {
        if (!id || known.has(target, id)) continue;
        missing.add(`${place}${column ? `, ${column}` : ''}: there is no ${target} ${id}`);
      }
    }
  }
  return [...missing];
}

function idsIn(value: unknown): (number | string)[] {
  if (Array.isArray(value)) return value.flatMap(idsIn);
  return typeof value === 'number' || typeof value === 'string' ? [value] : [];
}

/** Finds nested goods and attributes. The row's own `refId` doesn't count. */
function goodsAndAttributesIn(row: object): Reference[] {
  return Object.values(row).flatMap((value: unknown) => {
    if (typeof value !== 'object' || !value) return [];
    const { refId, number, type, addValue, incValue } = value as Record<string, number | undefined>;
    if (refId !== undefined && number !== undefined) return { target: 'goods', id: refId };
    if (type !== undefined && (addValue ?? incValue) !== undefined) {
      return { target: 'attributeRef', id: type };
    }
    return goodsAndAttributesIn(value);
  });
}
