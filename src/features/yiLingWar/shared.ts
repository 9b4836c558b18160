/*
 * Holds the star total of a chapter and reshapes attempts for display.
 */
import type { Attempts } from './model-yi-ling-war';

export const starsInChapter = 30;

export const attemptsLeft = (known: Attempts | null) =>
  known ? { left: known.battleNumber, most: known.battleNumberMax, buyable: known.buyNumber } : undefined;
