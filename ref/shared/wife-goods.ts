/** With it the beauties' pavilion opens. */
export const pavilionLevel = 25;

/** What pleases a beauty: flowers on a walk, combs as gifts, pendants for her favour, scores for her skill. */
export const [flowers, combs, pendants, scores] = [200271, 200272, 200273, 200274];

/** Pieces of the picture of 马云禄, who comes when it is whole. */
export const portraits = 200275;
