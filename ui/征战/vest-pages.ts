/** Editions of the game under other names have pages of their own. */
export const vestPages = { 马甲包: ['0', '1', '2', '3'] };
