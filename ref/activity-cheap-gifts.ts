/*
 * Builds one table of small packs, some free and the others paid with diamonds. The packs are
 * written as nested lists, one per stall, and flattened at the end; a pack's place in these lists
 * gives its type and id. Inserting a pack before others therefore shifts the ids of those that
 * follow in its stall.
 */
import { Currency, Item } from '#app/enum/goods';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { goods } from './shared/goods';
import { gemGoods } from './shared/hero-gem-goods';

type PackRow = RefRow<'giftCheapRef'>;

const { gold, diamonds, heroExperience, heroSouls } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  shardsOf4Stars,
  shardsOf5Stars,
} = Item;
/**
 * Goods id written out here, as it isn't taken from Item. All four packs of the second stall
 * contain these goods, from 10 up to 120.
 */
const pages = 200467;

/**
 * Without a price, both consume and original are empty, which makes the pack free. A price of [30,
 * 60] charges 30 diamonds and gives 60 as the original price. To set an hour for a free pack, pass
 * undefined as its price.
 */
const pack = (
  reward: Goods[],
  price?: [now: number, before: number],
  hour = 0,
): Omit<PackRow, 'refId' | 'type'> => ({
  reward,
  consume: price ? [goods(diamonds, price[0])] : [],
  original: price ? [goods(diamonds, price[1])] : [],
  hour,
});

/** Packs by stall. Each stall sells one after the other and restarts every day. */
const stalls = [
  [
    // Free gifts with the hour at which they become available.
    pack([goods(diamonds, 20), goods(commonVoucher, 1)]),
    pack([goods(diamonds, 20), goods(goldChest, 1)], undefined, 12),
    pack([goods(diamonds, 30), goods(experienceChest, 1)], undefined, 18),
    pack([goods(goldChest, 3), goods(gold, 50_000)], [30, 60]),
    pack([goods(experienceChest, 5), goods(heroExperience, 50_000)], [60, 120]),
    pack([goods(ascensionPill, 60), goods(goldChest, 5), goods(experienceChest, 5)], [138, 300]),
    pack([goods(ascensionPill, 150), goods(goldChest, 10), goods(experienceChest, 10)], [288, 720]),
  ],
  [
    pack([goods(commonVoucher, 3), goods(pages, 10)], [100, 180]),
    pack([goods(commonVoucher, 5), goods(pages, 30)], [188, 360]),
    pack([goods(rareVoucher, 2), goods(pages, 60)], [388, 760]),
    pack([goods(rareVoucher, 5), goods(pages, 120), goods(gold, 500_000)], [888, 1980]),
  ],
  [
    pack([goods(heroSouls, 300), goods(shardsOf4Stars, 5)], [88, 150]),
    pack([goods(heroSouls, 800), goods(shardsOf4Stars, 10)], [198, 380]),
    pack([goods(heroSouls, 2000), goods(shardsOf5Stars, 5)], [398, 800]),
    pack([goods(heroSouls, 5000), goods(shardsOf5Stars, 15), goods(rareVoucher, 2)], [998, 2280]),
  ],
  [
    pack([goods(gemGoods.essence, 50), goods(gemGoods.box, 1)], [120, 200]),
    pack([goods(gemGoods.essence, 120), goods(gemGoods.box, 3)], [298, 560]),
    pack([goods(gemGoods.essence, 300), goods(gemGoods.box, 6)], [588, 1200]),
    pack([goods(gemGoods.essence, 800), goods(gemGoods.box, 15), goods(gold, 500_000)], [1288, 3200]),
  ],
];

/**
 * Stalls and packs count from 1 in the ids: the first free gift is 101, the last pack of the
 * fourth stall 404. More than 99 packs in a stall would run into the ids of the next.
 */
export default {
  giftCheapRef: stalls.flatMap((packs, stall) =>
    packs.map((row, index) => ({ refId: (stall + 1) * 100 + index + 1, type: stall + 1, ...row })),
  ),
} satisfies Tables;
