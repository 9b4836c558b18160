import type { BattleDataGunMaster } from './gun-battle';

/** The stage that is being played. Everything on the field reads it. */
export const current = {} as { battle: BattleDataGunMaster };
