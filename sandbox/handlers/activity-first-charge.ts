/*
 * Announces the first-charge activity to the client with empty display data.
 */
import type { Displays } from '../activities';

export const displays: Displays = { FIRST_CHARGE: () => ({}) };
