/** Bots pass stages that ask for at most this share of their power. */
export const maxPowerShare = 0.7;

/** Damage that a team deals in a battle for each point of its power, as battles show. */
export const damagePerPower = 2.5;
