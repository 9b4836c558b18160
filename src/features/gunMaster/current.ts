import type { BattleDataGunMaster } from './gun-battle';

/** The stage that is played now: whatever stands on the field asks it. */
export const current = {} as { battle: BattleDataGunMaster };
