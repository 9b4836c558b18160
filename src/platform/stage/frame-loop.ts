import type { Clock } from '../time/clock';
import { frames } from '../time/time';

/** Milliseconds that a frame may be early, because displays aren't perfectly regular. */
const tolerance = 2;
/**
 * Maximum milliseconds between two frames for the clock. After a hidden page or a sleeping device, the rest is skipped.
 */
const maxFrameTime = 250;
/** Minimum milliseconds between two drawn frames while the player waits or nothing changes. */
const restingFrame = 100;

/**
 * Advances the frame clock and draws, at the chosen frame rate.
 *
 * ```ts
 * frameLoop.rate = 30;
 * ```
 */
export class FrameLoop {
  /** Maximum frames per second. */
  rate = 60;
  /** Number of frames since the start. */
  count = 0;
  /** Whether the player waits for something to load. Fewer frames are drawn then, but time continues normally. */
  isWaiting = false;

  private last: number | undefined;
  private due = 0;

  constructor(private readonly clock: Clock) {}

  /**
   * Starts the loop.
   *
   * @param hasChanged - whether the scene has changed since it was last drawn. Otherwise it is drawn less often.
   */
  run(draw: () => void, hasChanged: () => boolean): void {
    let drawn = 0;
    const onFrame = (time: number): void => {
      requestAnimationFrame(onFrame);
      if (!this.turn(time)) return;
      const isResting = this.isWaiting || !hasChanged();
      if (isResting && time < drawn + restingFrame) return;
      drawn = time;
      draw();
    };
    requestAnimationFrame(onFrame);
  }

  /**
   * Advances the clock if a frame is due. Returns whether it was.
   *
   * @param time - current time in milliseconds
   */
  turn(time: number): boolean {
    if (time + tolerance < this.due) return false;
    // Based on the time when this frame was due, so that the average is also right on displays with 90 or 144 Hz.
    this.due = Math.max(this.due + 1000 / this.rate, time);
    this.clock.turn(Math.min(time - (this.last ?? time), maxFrameTime));
    this.last = time;
    this.count++;
    return true;
  }
}

export const frameLoop = new FrameLoop(frames);
