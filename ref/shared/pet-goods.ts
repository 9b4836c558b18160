/** With it the beasts open to the player. */
export const beastLevel = 22;

/** What beasts and their illusions grow on, besides pills and books. */
export const [beastStones, soulStones, illusionStones, shapeJades] = [200253, 200255, 200256, 200257];

/** Illusions that mana calls, and more: fragments make the first two, and a charm lends the third. */
export const [qiongqi, yinglong, inkKirin] = [1100102, 1100104, 1100105];

/** Calls 墨麒麟 for some days. */
export const callingCharm = 200258;
