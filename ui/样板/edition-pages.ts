/** Controller for the editions of the game that partners publish under their own title. */
export const editionPages = { 马甲包: ['0', '1', '2', '3'] };

/** Pages of the main edition and of the first partner's, which share their look. */
export const mainLook = { 马甲包: ['0', '1'] };
export const partnerLook = { 马甲包: ['2', '3'] };
