/** Raises the level of the season's pass: id of a row of `sundriesRef`. */
export const risePoints = 1500071;
