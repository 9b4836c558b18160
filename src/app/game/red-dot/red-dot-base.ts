import { ScriptObject } from '#framework/script-object';
import type { RedDotType } from './red-dot-type';

/**
 * The rule of a badge. It tells from the game's data, as they are at that moment, whether the badge is lit and which
 * number stands on it. This one never is.
 */
export class RedDotBase extends ScriptObject {
  /** What the last evaluation found. Whoever shows the badge asks `getIsActive` and `getNumber` instead. */
  isActive = false;
  number = 0;
  /** Switched on by hand to have the changes of this badge written to the log. */
  showTip = false;

  constructor(readonly redDotType: RedDotType) {
    super();
  }

  getNumber(): number {
    return 0;
  }

  getIsActive(): boolean {
    return this.getNumber() > 0;
  }

  /** The rule for one of its keys, such as a day of an event; nothing for badges without keys. */
  getRDSubByKey(_key: number): RedDotBase | undefined {
    return undefined;
  }

  /** Evaluates the rule. True when those who show the badge should look at it again. */
  updateChanged(): boolean {
    const number = this.getNumber();
    if (number !== this.number) {
      this.number = number;
      return true;
    }
    const isActive = this.getIsActive();
    if (isActive === this.isActive) return false;
    this.isActive = isActive;
    return true;
  }

  /** The player has left the game: the next one begins without a number. */
  exit(): void {
    this.number = 0;
  }
}
