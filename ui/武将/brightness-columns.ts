/** A table of the five brightnesses, beside the names of attributes. */
export const brightnesses = [1, 2, 3, 4, 5];

export const firstColumn = 180;
