/** Draws a lot before the god of wealth. */
export const fortuneLot = 202701;
