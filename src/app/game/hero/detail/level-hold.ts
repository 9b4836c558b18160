import { levelsForTap, singleLevelsFrom } from '../growth/levels-and-ranks';

/** Levels per request while the button is held, for heroes who have grown beyond the first levels. */
const steps = [1, 2, 5, 10, 20];

/** Determines how many levels the next request raises, which increases while the button is held. */
export class LevelHold {
  isHeld = false;
  private step = 0;

  /** Returns the number of levels for the next request. Call it once for each request. */
  nextLevels(level: number): number {
    if (level < singleLevelsFrom || !this.isHeld) {
      this.step = 0;
      return levelsForTap(level);
    }
    const levels = steps[this.step];
    this.step = Math.min(this.step + 1, steps.length - 1);
    return levels;
  }
}
