/** Player level that unlocks beasts. */
export const beastLevel = 22;

/** Goods that raise beasts and illusions, in addition to pills and books. */
export const [beastStones, soulStones, illusionStones, shapeJades] = [200253, 200255, 200256, 200257];

/** Illusions that can be bought with mana. The first two also have fragments, the third a temporary copy. */
export const [qiongqi, yinglong, inkKirin] = [1100102, 1100104, 1100105];

/** Gives 墨麒麟 for some days. */
export const callingCharm = 200258;
