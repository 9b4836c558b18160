/** The whole numbers from the first to the last: the levels, stars or steps of a table that follows a rule. */
export function numbers(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Two digits and zeros, as people set prices: 3716 becomes 3700, and 3.7 becomes 4. */
export function rounded(amount: number): number {
  return Math.round(Number(amount.toPrecision(2)));
}
