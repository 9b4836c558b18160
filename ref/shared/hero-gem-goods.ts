/** The essence converts gems, the box contains a gem, and the fragments make one of the second level. */
export const gemGoods = { essence: 200_340, box: 200_341, fragments: 200_342 };
