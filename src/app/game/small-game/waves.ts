import type { SwarmWave } from '#app/ref/rows/defend-zombie';

/** Spawns the enemies of a stage according to its waves. */
export class Waves {
  /** Seconds since the start. */
  time = 0;

  /** Fraction of the next enemy, for each wave. An enemy appears at 1. */
  private readonly progress: number[];

  constructor(
    private readonly waves: readonly SwarmWave[],
    private readonly come: (wave: SwarmWave) => void,
  ) {
    this.progress = waves.map(() => 1);
  }

  /** Time in seconds at which the last enemy appears. */
  get end(): number {
    return Math.max(...this.waves.map(({ to }) => to));
  }

  pass(seconds: number): void {
    this.time += seconds;
    for (const [at, wave] of this.waves.entries()) {
      const { from, to, rate } = wave;
      if (this.time < from || this.time > to) continue;
      const share = (this.time - from) / (to - from);
      this.progress[at] += seconds * (rate[0] + share * (rate[1] - rate[0]));
      for (; this.progress[at] >= 1; this.progress[at]--) this.come(wave);
    }
  }
}
