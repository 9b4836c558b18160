/** With it the beasts open to the player. */
export const beastLevel = 22;

/** What beasts and their illusions grow on, besides pills and books. */
export const [beastStones, soulStones, illusionStones, shapeJades] = [200253, 200255, 200256, 200257];
