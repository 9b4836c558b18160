/** Raises badges of heroes. Players also get it in place of badges that they own. */
export const badgeEssence = 200_488;
