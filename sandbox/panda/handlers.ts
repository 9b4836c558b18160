import type { Activities } from '#sandbox/events/activities';
import { inMonth } from '#sandbox/events/calendar';
import { pandaTables } from './tables';

export const activities: Activities = {
  panda: { name: '熊猫滚滚', ...inMonth('panda'), tables: pandaTables },
};
