/** Raises the level of the pass of rising heroes: a row of `sundriesRef`. */
export const risePoints = 1500071;
