import type { BattleDataDefendZombie } from './defend-battle';

/** The current stage, for all units on the field. */
export const current = {} as { battle: BattleDataDefendZombie };
