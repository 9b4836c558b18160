/*
 * Registers the display `SIGN_IN_ACT` with an empty object for every player.
 */
import type { Displays } from '../activities';

export const displays: Displays = { SIGN_IN_ACT: () => ({}) };
