/** What a hero must have reached to wear a rune on each side. */
export const runeUnlocks = { left: { level: 100 }, right: { star: 7 } };
