/** Controller for editions of the game that are published under other names. */
export const vestPages = { 马甲包: ['0', '1', '2', '3'] };

/** Pages of the main edition and of the first other one, which share their look. */
export const usual = { 马甲包: ['0', '1'] };
export const renamed = { 马甲包: ['2', '3'] };
