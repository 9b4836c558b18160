import { ScriptObject } from '#framework/script-object';
import type { RedDotType } from './red-dot-type';

/**
 * Base class of badge rules. Evaluates current game data to decide whether a badge is lit, and its number. This one is
 * never lit.
 */
export class RedDotBase extends ScriptObject {
  /** Result of the last evaluation. Use `getIsActive` and `getNumber` for the current state. */
  isActive = false;
  number = 0;
  /** Set in the debugger to log changes of this badge. */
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

  /** Returns the rule for a key, such as a day of an event, or `undefined` for badges without keys. */
  getRDSubByKey(_key: number): RedDotBase | undefined {
    return undefined;
  }

  /** Evaluates the rule. Returns whether listeners should refresh. */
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

  /** Resets the number when the player leaves the game. */
  exit(): void {
    this.number = 0;
  }
}
