import type { Movement, Step } from './movement';
import { blendPoses, type Pose, pose } from './pose';

/** Animates a pose through the steps of a movement. */
export class MovementPlayer {
  /** The current pose. */
  readonly pose: Pose = pose({});

  private movement: Movement | undefined;
  private looping = false;
  private onEnd: (() => void) | undefined;
  private index = 0;
  private elapsed = 0;
  private readonly start: Pose = pose({});

  /** The current step, or `undefined` after the end of a movement. */
  get step(): Step | undefined {
    return this.movement?.steps[this.index];
  }

  /** Starts a movement from the current pose. The `onEnd` of the previous one isn't called. */
  play(movement: Movement, looping: boolean, onEnd?: () => void): void {
    this.movement = movement;
    this.looping = looping;
    this.onEnd = onEnd;
    this.begin(0);
  }

  /** Sets a pose without animation. */
  take(next: Pose): void {
    Object.assign(this.pose, next);
  }

  update(elapsed: number): void {
    this.elapsed += elapsed;
    let step = this.step;
    while (step && this.elapsed >= step.time) {
      Object.assign(this.pose, step.to);
      const left = this.elapsed - step.time;
      if (!this.advance()) return;
      this.elapsed = left;
      step = this.step;
    }
    if (!step) return;
    const share = this.elapsed / step.time;
    blendPoses(this.start, step.to, step.ease ? step.ease(share) : share, this.pose);
  }

  /** Starts the next step. Returns false if there is none. */
  private advance(): boolean {
    const { steps, loopFrom } = this.movement!;
    if (this.index + 1 < steps.length) {
      this.begin(this.index + 1);
    } else if (this.looping) {
      this.begin(loopFrom);
    } else {
      this.end();
      return false;
    }
    return true;
  }

  private begin(index: number): void {
    this.index = index;
    this.elapsed = 0;
    Object.assign(this.start, this.pose);
  }

  private end(): void {
    // Reset first, because the listener may start another movement.
    const { onEnd } = this;
    this.onEnd = undefined;
    this.movement = undefined;
    onEnd?.();
  }
}
