/** Items that monsters can drop. `weight` decides how often they come, `gain` is their effect. */
export const drops = {
  moreArrows: { id: 1, name: '多重箭', icon: '多重箭矢', weight: 3, most: 6, gain: 1 },
  quickHands: { id: 2, name: '疾射', icon: '速射箭矢', weight: 3, most: 8, gain: 0.14 },
  strongBow: { id: 3, name: '强弓', icon: '流星短弓', weight: 3, most: 9, gain: 0.5 },
  peach: { id: 4, name: '寿桃', icon: '寿桃', weight: 2, most: 99, gain: 300 },
  thunder: { id: 5, name: '轰天雷', icon: 'field-map/barrel', weight: 2, most: 99, gain: 1500 },
} as const;

export type DropKind = keyof typeof drops;

/** Every eighth monster drops an item, beginning with the third. Only the kind of item is random. */
const dropEvery = 8;
const firstDrop = 3;

const kinds = Object.keys(drops) as DropKind[];

export function kindOf(id: number): DropKind {
  return kinds.find(kind => drops[kind].id === id)!;
}

/** Returns the id of the item that a monster drops, by the monster's number in the stage. 0 for none. */
export function dropOf(order: number): number {
  if (order === firstDrop) return drops.moreArrows.id;
  return order % dropEvery === firstDrop ? drawDrop() : 0;
}

function drawDrop(): number {
  const all = kinds.reduce((sum, kind) => sum + drops[kind].weight, 0);
  let left = Math.random() * all;
  const drawn = kinds.find(kind => (left -= drops[kind].weight) < 0) ?? kinds[0];
  return drops[drawn].id;
}
