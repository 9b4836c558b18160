import type { Activities } from '../activities';

/** It opens by itself and has no button. */
export const activities: Activities = { popup: { name: '活动预告', days: 7 } };
