/** Editions of the game under other names have pages of their own. */
export const vestPages = { 马甲包: ['0', '1', '2', '3'] };

/** Pages on which the usual one and its first edition look, and those of the others. */
export const usual = { 马甲包: ['0', '1'] };
export const renamed = { 马甲包: ['2', '3'] };
