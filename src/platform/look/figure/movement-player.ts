import type { Movement, Step } from './movement';
import { blendPoses, type Pose, pose } from './pose';

/** Leads a pose through a movement as time passes. */
export class MovementPlayer {
  /** The pose of this moment. */
  readonly pose: Pose = pose({});

  private movement: Movement | undefined;
  private looping = false;
  private onEnd: (() => void) | undefined;
  private index = 0;
  private elapsed = 0;
  private readonly start: Pose = pose({});

  /** The step under way; nothing after the end of a movement. */
  get step(): Step | undefined {
    return this.movement?.steps[this.index];
  }

  /** Begins a movement from the pose of this moment. The one before it ends without a word. */
  play(movement: Movement, looping: boolean, onEnd?: () => void): void {
    this.movement = movement;
    this.looping = looping;
    this.onEnd = onEnd;
    this.begin(0);
  }

  /** Takes a pose at once: before the first picture, or to stand still. */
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

  /** Goes on to the next step; false when there is none. */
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
    // What follows is begun by the listener, so it must find this movement closed.
    const { onEnd } = this;
    this.onEnd = undefined;
    this.movement = undefined;
    onEnd?.();
  }
}
