/*
 * Gives SEVEN_DAY_GOAL the same empty display for whichever player asks.
 */
import type { Displays } from '../activities';

export const displays: Displays = { SEVEN_DAY_GOAL: () => ({}) };
