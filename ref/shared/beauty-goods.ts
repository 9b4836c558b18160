/** With it the beauties' pavilion opens. */
export const pavilionLevel = 25;

/** What pleases a beauty: flowers on a walk, combs as gifts, pendants for her favour, scores for her skill. */
export const [flowers, combs, pendants, scores] = [200271, 200272, 200273, 200274];
