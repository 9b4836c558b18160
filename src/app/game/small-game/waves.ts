import type { SwarmWave } from '#app/ref/rows/defend-zombie';

/** Lets swarms come as their stage says: each at its time, and ever more of them. */
export class Waves {
  /** Seconds since the beginning. */
  time = 0;

  /** By waves: the part of the next monster that has come. */
  private readonly due: number[];

  constructor(
    private readonly waves: readonly SwarmWave[],
    private readonly come: (wave: SwarmWave) => void,
  ) {
    this.due = waves.map(() => 1);
  }

  /** When the last of them has come. */
  get end(): number {
    return Math.max(...this.waves.map(({ to }) => to));
  }

  pass(seconds: number): void {
    this.time += seconds;
    for (const [at, wave] of this.waves.entries()) {
      const { from, to, rate } = wave;
      if (this.time < from || this.time > to) continue;
      const share = (this.time - from) / (to - from);
      this.due[at] += seconds * (rate[0] + share * (rate[1] - rate[0]));
      for (; this.due[at] >= 1; this.due[at]--) this.come(wave);
    }
  }
}
