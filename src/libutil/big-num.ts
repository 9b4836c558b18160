/** A number of any size. Amounts beyond 2^53 arrive as bigints; some callers keep theirs as text. */
export type Amount = number | bigint | string;

/** Largest amount that is written with all its digits. */
const maxUnshortened = 99_999;

const units: [size: number, name: string][] = [
  [1e12, '万亿'],
  [1e8, '亿'],
  [1e4, '万'],
];

/** Formats and compares large amounts. */
export class BigNum {
  static readonly __cname = 'BigNum';

  /** Shortens an amount: "99999", "123.45万", "1.2亿". Rounds towards 0. */
  static shortNumNew(value: Amount, decimals = 2): string {
    const number = Math.trunc(Number(value));
    const size = Math.abs(number);
    const [unit, name] = units.find(([unit]) => size > maxUnshortened && size >= unit) ?? [];
    if (!unit) return String(number);
    const steps = 10 ** decimals;
    return Math.trunc(number / (unit / steps)) / steps + name!;
  }

  /** Shortens an amount to at most one decimal. */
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
