import type { Clock } from '../time/clock';
import { frames } from '../time/time';

/** How early a frame may come and still count as due: displays do not keep time to the millisecond. */
const tolerance = 2;
/** A hidden page or a sleeping device draws nothing: the gap counts as one slow frame. */
const maxFrameTime = 250;
/** Milliseconds between two pictures while the player waits, or while nothing changes. */
const restingFrame = 100;

/**
 * Turns the frame clock and draws, as often as the frame rate asks for and the display allows.
 *
 * ```ts
 * frameLoop.rate = 30;
 * ```
 */
export class FrameLoop {
  /** Frames per second at most. */
  rate = 60;
  /** Frames since the start. */
  count = 0;
  /** Set while the player waits for what loads: time goes on as ever, but few frames are drawn. */
  isWaiting = false;

  private last: number | undefined;
  private due = 0;

  constructor(private readonly clock: Clock) {}

  /**
   * Draws from now on with every frame of the browser that shows anything new.
   *
   * @param hasChanged - whether it does. Pixels that change in place are seen with the next picture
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

  /** Turns the clock when a frame is due at this time, in milliseconds. Returns whether it did. */
  turn(time: number): boolean {
    if (time + tolerance < this.due) return false;
    // Counted from when this frame was due, the average holds on displays of 90 or 144 frames, too.
    this.due = Math.max(this.due + 1000 / this.rate, time);
    this.clock.turn(Math.min(time - (this.last ?? time), maxFrameTime));
    this.last = time;
    this.count++;
    return true;
  }
}

export const frameLoop = new FrameLoop(frames);
