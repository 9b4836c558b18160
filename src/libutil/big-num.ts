/** A number of any size. Those beyond 2^53 come as bigints, and some callers hold theirs as text. */
export type Amount = number | bigint | string;

/** Up to here, an amount is written in full. */
const longest = 99_999;

const units: [size: number, name: string][] = [
  [1e12, '万亿'],
  [1e8, '亿'],
  [1e4, '万'],
];

/** Writes and compares amounts, which can become large. */
export class BigNum {
  static readonly __cname = 'BigNum';

  /** An amount in a few characters: "99999", "123.45万", "1.2亿". It is never more than there is. */
  static shortNumNew(value: Amount, decimals = 2): string {
    const number = Math.trunc(Number(value));
    const size = Math.abs(number);
    const [unit, name] = units.find(([unit]) => size > longest && size >= unit) ?? [];
    if (!unit) return String(number);
    const steps = 10 ** decimals;
    return Math.trunc(number / (unit / steps)) / steps + name!;
  }

  /** The same, a little shorter. */
  static shortNum(value: Amount): string {
    return BigNum.shortNumNew(value, 1);
  }

  static isGreaterThan(value: Amount, other: Amount): boolean {
    return exact(value) > exact(other);
  }
}

function exact(value: Amount): number | bigint {
  if (typeof value !== 'string') return value;
  return /^-?\d+$/.test(value) ? BigInt(value) : Number(value);
}
