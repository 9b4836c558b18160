import type { ToolSet } from '#framework/tool-set';

/** Between two calls, in milliseconds. */
const interval = 100;

/** Lets calls of a moment follow each other, so that what they show can be read. */
export class Stagger {
  private pending = 0;

  constructor(private readonly tools: ToolSet) {}

  add(call: () => void): void {
    this.pending++;
    this.tools.addDelay(
      this.pending * interval,
      () => {
        this.pending--;
        call();
      },
      this,
    );
  }
}
