/** Price of a draw in the event of the god of wealth. */
export const fortuneLot = 202701;
