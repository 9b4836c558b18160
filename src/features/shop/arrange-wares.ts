import type { CmdShopVO } from '#app/generated/messages';

/** What a ware's place on the shelves depends on. */
interface Placed {
  cmdShopVO: Pick<CmdShopVO, 'sellOut'>;
  refShop: { sort?: number };
  /** The VIP level that it is for. */
  neededVip: number;
}

/** First what the player can have, then what he needs a higher VIP level for, the lowest first; last what is sold out. */
export function arrangeWares<Ware extends Placed>(wares: readonly Ware[], vipLevel: number): Ware[] {
  const placeOf = ({ cmdShopVO, neededVip }: Ware) => {
    if (cmdShopVO.sellOut) return Number.POSITIVE_INFINITY;
    return neededVip > vipLevel ? neededVip : 0;
  };
  const sortOf = ({ refShop }: Ware) => refShop.sort ?? 0;
  return wares.toSorted((a, b) => {
    const [first, second] = [placeOf(a), placeOf(b)];
    return first === second ? sortOf(a) - sortOf(b) : first - second;
  });
}
