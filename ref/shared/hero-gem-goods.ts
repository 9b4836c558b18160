/** Converts gems; contains a gem; fragments of a gem of the second level. */
export const gemGoods = { essence: 200_340, box: 200_341, fragments: 200_342 };
