import { deviceTime } from '../time/time';
import type { UIObject } from './ui-object';

/** Milliseconds in which nobody can have seen yet what has appeared under his finger. */
const reactionTime = 300;

/** The same for a key that stays and only says something else. */
const readingTime = 500;

/** How far apart two taps on the same thing are at most. */
const spread = 24;

/**
 * What the player tapped on last, with the words that he read on it. Who taps twice wants one thing: his second tap
 * isn't for what lies there by then, such as the page below a dialog that has closed.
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
    this.words = wordsOn(target);
  }

  /** Whether a tap there is still meant for this, though something else would hear it. */
  isMeantBy(x: number, y: number, target: UIObject): boolean {
    const pause = target === this.target ? readingTime : reactionTime;
    if (Math.abs(deviceTime() - this.time) >= pause || Math.hypot(x - this.x, y - this.y) > spread) {
      return false;
    }
    return target.name !== this.name || wordsOn(target) !== this.words;
  }
}

/** Without prices and counts: a key that can be tapped many times in a row may change them each time. */
function wordsOn({ text }: UIObject): string {
  return text.replace(/[\d.:/万亿]+/g, '');
}
