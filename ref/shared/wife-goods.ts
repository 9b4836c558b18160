/** Player level that unlocks beauties. */
export const pavilionLevel = 25;

/** Goods for beauties: for walks, gifts, favour and skills. */
export const [flowers, combs, pendants, scores] = [200271, 200272, 200273, 200274];

/** Pieces of a picture. A complete one gives 马云禄. */
export const portraits = 200275;
