/** Random numbers that are the same in every run with the same seed. */
export class Random {
  constructor(private state: number) {}

  /** Returns an integer from 0 to `limit - 1`. */
  below(limit: number): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), bits | 61);
    return Math.floor((((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32) * limit);
  }

  pick<Element>(list: readonly Element[]): Element {
    return list[this.below(list.length)];
  }

  /** Returns different elements of a list, in random order. */
  pickSome<Element>(list: readonly Element[], count = list.length): Element[] {
    const left = [...list];
    const picks = Array.from({ length: Math.min(count, list.length) });
    return picks.map(() => left.splice(this.below(left.length), 1)[0]);
  }

  /** Returns at most `max` random elements of a list, in their original order. */
  pickInOrder<Element>(list: readonly Element[], max: number): Element[] {
    const left = [...list];
    while (left.length > max) left.splice(this.below(left.length), 1);
    return left;
  }

  toJSON(): unknown {
    return this.state;
  }
}
