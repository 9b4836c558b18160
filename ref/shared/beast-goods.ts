/** With it the beasts open to the player. */
export const beastLevel = 22;

const goods = (refId: number) => (number: number) => ({ refId, number });

export const [copper, diamonds] = [100001, 100002].map(goods);

/** What beasts and their illusions grow on. */
export const [pills, scrolls, temperings, souls, essences, jades] = [
  200251, 200252, 200253, 200255, 200256, 200257,
].map(goods);
