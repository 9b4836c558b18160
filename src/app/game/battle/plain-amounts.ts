/**
 * Converts bigints in a battle report to numbers, so that code can calculate with them. Amounts beyond 2^53 lose their
 * last digits. Ids stay exact.
 */
export function convertAmountsToNumbers(record: object): void {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'bigint') {
      if (!/id$/i.test(name)) Reflect.set(record, name, Number(value));
    } else if (value && typeof value === 'object' && !ArrayBuffer.isView(value)) {
      convertAmountsToNumbers(value);
    }
  }
}
