import { usualLevels, youngUntil } from '../growth/levels-and-ranks';

/** How many levels a grown hero gains at once, the longer the button is held the more. */
const steps = [1, 2, 5, 10, 20];

/** Knows how many levels the next press of the level button gains while the player holds it. */
export class LevelHold {
  isHeld = false;
  private step = 0;

  /** To be asked once for each level that the hero has reached: while the button is held, it goes on to more. */
  nextLevels(level: number): number {
    if (level < youngUntil || !this.isHeld) {
      this.step = 0;
      return usualLevels(level);
    }
    const levels = steps[this.step];
    this.step = Math.min(this.step + 1, steps.length - 1);
    return levels;
  }
}
