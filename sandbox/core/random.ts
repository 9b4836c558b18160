/** Chance that takes the same course in every run with the same seed. */
export class Random {
  constructor(private state: number) {}

  /** A whole number from 0 on, below the limit. */
  below(limit: number): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return Math.floor((((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32) * limit);
  }

  pick<Element>(list: readonly Element[]): Element {
    return list[this.below(list.length)];
  }

  /** Some elements of a list, none twice, in any order. */
  pickSome<Element>(list: readonly Element[], count = list.length): Element[] {
    const left = [...list];
    const picks = Array.from({ length: Math.min(count, list.length) });
    return picks.map(() => left.splice(this.below(left.length), 1)[0]);
  }

  /** So many elements of a list at most, in the order in which they stand there. */
  keepSome<Element>(list: readonly Element[], max: number): Element[] {
    const left = [...list];
    while (left.length > max) left.splice(this.below(left.length), 1);
    return left;
  }

  toJSON(): unknown {
    return this.state;
  }
}
