/*
 * Registers the panda event under one key, joining its schedule to its tables.
 */
import type { Activities } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { pandaTables } from './tables';

export const activities: Activities = {
  panda: { name: '熊猫滚滚', ...scheduleOf('panda'), tables: pandaTables },
};
