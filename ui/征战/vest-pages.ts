/** Controller for editions of the game that are published under other names. */
export const vestPages = { 马甲包: ['0', '1', '2', '3'] };
