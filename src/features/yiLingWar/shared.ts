import type { Attempts } from './model-yi-ling-war';

export const starsInChapter = 30;

/** Milliseconds after which the server has begun a new day, too. */
export const newDayPause = 1000;

export const attemptsLeft = (known: Attempts | null) =>
  known ? { left: known.battleNumber, most: known.battleNumberMax, buyable: known.buyNumber } : undefined;
