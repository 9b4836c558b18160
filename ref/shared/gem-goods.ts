/** What gems are changed with, and what holds one of them. */
export const gemGoods = { essence: 200_340, box: 200_341 };
