/** Bots pass stages that ask for at most this share of their power. */
export const maxPowerShare = 0.7;

/** Typical damage of a team in a battle per point of its power. */
export const damagePerPower = 2.5;
