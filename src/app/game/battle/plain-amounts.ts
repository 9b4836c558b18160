/**
 * Lets a battle be reckoned with: amounts beyond 2^53 come as bigints, which numbers can't be added to. Their last digits
 * don't matter here. Those of ids do.
 */
export function makeAmountsPlain(record: object): void {
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'bigint') {
      if (!/id$/i.test(name)) Reflect.set(record, name, Number(value));
    } else if (value && typeof value === 'object' && !ArrayBuffer.isView(value)) {
      makeAmountsPlain(value);
    }
  }
}
