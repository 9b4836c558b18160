/**
 * Index of rows by the values of their columns. A column is indexed at its first query.
 *
 * ```ts
 * new RowIndex(rows).where('monsterRefId', 800001)?.where('star', 5)?.rows
 * ```
 */
export class RowIndex<Row extends object> {
  private readonly byColumn = new Map<string, Map<unknown, RowIndex<Row>>>();

  constructor(readonly rows: Row[]) {}

  /** Returns the rows with this value in the column, in their original order; `undefined` if there are none. */
  where(column: string, value: unknown): RowIndex<Row> | undefined {
    let byValue = this.byColumn.get(column);
    if (!byValue) {
      byValue = this.sortBy(column);
      this.byColumn.set(column, byValue);
    }
    return byValue.get(comparable(value));
  }

  private sortBy(column: string): Map<unknown, RowIndex<Row>> {
    const byValue = new Map<unknown, RowIndex<Row>>();
    for (const row of this.rows) {
      const value = comparable(row[column as keyof Row]);
      if (value === undefined) continue;
      const equals = byValue.get(value);
      if (equals) equals.rows.push(row);
      else byValue.set(value, new RowIndex([row]));
    }
    return byValue;
  }
}

/** Converts texts that are numbers into numbers: messages send some ids as texts. */
function comparable(value: unknown): unknown {
  if (typeof value !== 'string' || !value.trim()) return value ?? undefined;
  const number = Number(value);
  return Number.isNaN(number) ? value : number;
}
