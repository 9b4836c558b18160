/** What badges of heroes grow on, and what remains of those that the player has already. */
export const badgeEssence = 200_488;
