/** Whole numbers from `first` to `last`, for tables with computed levels, stars or steps. */
export function numbers(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Rounds to two significant digits, like a price: 3716 becomes 3700, and 3.7 becomes 4. */
export function rounded(amount: number): number {
  return Math.round(Number(amount.toPrecision(2)));
}
