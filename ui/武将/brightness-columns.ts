/** Columns of tables with the five brightness levels. `firstColumn` is the width of the column with the attributes. */
export const brightnesses = [1, 2, 3, 4, 5];

export const firstColumn = 180;
