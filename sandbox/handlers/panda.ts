import type { Activities } from '../activities';
import { weekOf } from '../events/festival';
import { pandaTables } from '../feasts/panda';

export const activities: Activities = {
  panda: { name: '熊猫滚滚', ...weekOf('panda'), tables: pandaTables },
};
