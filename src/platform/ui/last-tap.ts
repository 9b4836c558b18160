import { deviceTime } from '../time/time';
import type { UIObject } from './ui-object';

/** Milliseconds in which a player can't have noticed yet that another object has appeared under the finger. */
const reactionTime = 300;

/** Milliseconds in which a player can't have read yet that a button's text has changed. */
const readingTime = 500;

/** Maximum distance between two taps at the same position, in UI units. */
const maxDistance = 24;

/**
 * The player's latest tap. Prevents accidental taps: the second tap of a quick double tap is ignored if another object
 * has appeared there meanwhile, such as the page below a closed dialog.
 */
export class LastTap {
  private readonly time = deviceTime();
  private readonly name: string;
  private readonly words: string;

  constructor(
    private readonly target: UIObject,
    private readonly x: number,
    private readonly y: number,
  ) {
    this.name = target.name;
    this.words = textOn(target);
  }

  /** Whether a new tap at this position is the second of a double tap, but would reach something else. */
  isRepeatedBy(x: number, y: number, target: UIObject): boolean {
    const pause = target === this.target ? readingTime : reactionTime;
    if (Math.abs(deviceTime() - this.time) >= pause || Math.hypot(x - this.x, y - this.y) > maxDistance) {
      return false;
    }
    return target.name !== this.name || textOn(target) !== this.words;
  }
}

/** Ignores prices and counts, which may change with each of many quick taps on a button. */
function textOn({ text, question }: UIObject): string {
  return `${text} ${question}`.replace(/[\d.:/万亿]+/g, '');
}
