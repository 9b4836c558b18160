/** What gems are changed with, what holds one of them, and what one of the second level is made of. */
export const gemGoods = { essence: 200_340, box: 200_341, fragments: 200_342 };
