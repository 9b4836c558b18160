import type { CmdShopVO } from '#app/generated/messages';

/** Properties that decide an item's position in the list. */
interface Placed {
  cmdShopVO: Pick<CmdShopVO, 'sellOut'>;
  refShop: { sort?: number };
  /** VIP level that the item needs. */
  neededVip: number;
}

/** Sorts available items first, then those that need a higher VIP level, then sold-out ones. */
export function sortShopItems<Item extends Placed>(items: readonly Item[], vipLevel: number): Item[] {
  const placeOf = ({ cmdShopVO, neededVip }: Item) => {
    if (cmdShopVO.sellOut) return Number.POSITIVE_INFINITY;
    return neededVip > vipLevel ? neededVip : 0;
  };
  const sortOf = ({ refShop }: Item) => refShop.sort ?? 0;
  return items.toSorted((a, b) => {
    const [first, second] = [placeOf(a), placeOf(b)];
    return first === second ? sortOf(a) - sortOf(b) : first - second;
  });
}
