/*
 * Puts the panda event on the calendar with its name and tables.
 */
import type { Activities } from '../activities';
import { inMonth } from '../events/calendar';
import { pandaTables } from '../feasts/panda';

export const activities: Activities = {
  panda: { name: '熊猫滚滚', ...inMonth('panda'), tables: pandaTables },
};
