/** Requirements for a hero's two slots for runes. */
export const runeUnlocks = { left: { level: 100 }, right: { star: 7 } };
