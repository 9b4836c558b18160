import type { Attempts } from './model-yi-ling-war';

/** Stars of a stage; a chapter has ten stages. */
export const allStars = 3;
export const starsInChapter = 10 * allStars;

export const attemptsLeft = (known: Attempts | null) =>
  known ? { left: known.battleNumber, max: known.battleNumberMax, buyable: known.buyNumber } : undefined;
