import { Currency, Item, PLAYER_RES } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { goodsOfPairs } from './shared/goods';

const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf5Stars,
  beastPill,
  beastBook,
  refiningStone,
  luckyCharm,
} = Item;

type Pack = [
  name: string,
  yuan: number,
  worth: number,
  buyType: BuyLimit,
  count: number,
  /** One or two kinds of goods, in addition to the diamonds for the price. */
  ...goods: [refId: number, number: number][],
];

/** The labels with the level that unlocks them, and their packs. */
const cart: { label: string; level: number; packs: Pack[] }[] = [
  {
    label: '筑基礼包',
    level: 15,
    packs: [
      ['招贤小礼', 6, 18, BuyLimit.daily, 1, [commonVoucher, 8]],
      ['练兵小礼', 6, 20, BuyLimit.daily, 1, [ascensionPill, 60], [experienceChest, 6]],
      ['招贤中礼', 30, 98, BuyLimit.weekly, 2, [rareVoucher, 4], [commonVoucher, 15]],
      ['练兵中礼', 30, 108, BuyLimit.weekly, 2, [ascensionPill, 350], [experienceChest, 25]],
      ['名将之约', 68, 268, BuyLimit.inAll, 1, [shardsOf5Stars, 50], [rareVoucher, 6]],
      ['军需大礼', 98, 328, BuyLimit.monthly, 1, [campaignChest, 40], [goldChest, 50]],
    ],
  },
  {
    label: '驯兽礼包',
    level: 25,
    packs: [
      ['灵兽小礼', 6, 20, BuyLimit.daily, 1, [beastPill, 20]],
      ['兽诀中礼', 30, 98, BuyLimit.weekly, 2, [beastBook, 25], [beastPill, 40]],
      ['灵兽中礼', 68, 238, BuyLimit.weekly, 1, [beastPill, 220], [beastBook, 20]],
      ['驭兽大礼', 128, 468, BuyLimit.inAll, 1, [beastPill, 450], [beastBook, 90]],
    ],
  },
  {
    label: '名将礼包',
    level: 35,
    packs: [
      ['星辰小礼', 30, 98, BuyLimit.daily, 1, [shardsOf5Stars, 20]],
      ['招贤大礼', 98, 358, BuyLimit.weekly, 2, [rareVoucher, 18], [commonVoucher, 30]],
      ['突破大礼', 128, 468, BuyLimit.monthly, 2, [ascensionPill, 1800], [experienceChest, 90]],
      ['名将之盟', 198, 728, BuyLimit.inAll, 1, [shardsOf5Stars, 150], [rareVoucher, 20]],
    ],
  },
  {
    label: '神兵礼包',
    level: 50,
    packs: [
      ['精炼小礼', 30, 98, BuyLimit.daily, 2, [refiningStone, 40]],
      ['精炼中礼', 98, 348, BuyLimit.weekly, 2, [refiningStone, 150], [luckyCharm, 6]],
      ['精炼大礼', 198, 728, BuyLimit.monthly, 2, [refiningStone, 330], [luckyCharm, 16]],
      ['神兵之成', 328, 1280, BuyLimit.inAll, 1, [refiningStone, 600], [luckyCharm, 30]],
    ],
  },
];

const byNumber = <Value>(values: Value[]): Record<number, Value> =>
  Object.fromEntries(values.map((value, index) => [index + 1, value]));

export default {
  rechargeRef: [{ refId: 2201, key: 'limitedTimeBuy' }],

  rechargeConfigRef: [
    { key: 'limitedTimeBuyLabel', value: byNumber(cart.map(({ label }) => label)) },
    { key: 'limitedTimeBuyLabelLevel', value: byNumber(cart.map(({ level }) => level)) },
  ],

  rechargeTypeRef_2201: cart.flatMap(({ level, packs }, at) =>
    packs.map(([name, yuan, money, buyType, count, ...goods], index) => ({
      refId: 220_001 + at * 100 + index,
      type: at + 1,
      name,
      goodsId: `pay_${yuan}`,
      money,
      buyType,
      count,
      reward: goodsOfPairs([...goods, [Currency.diamonds, yuan * 10]]),
      condition: [{ type: 'res', subType: PLAYER_RES.LEVEL, value: level }],
    })),
  ),
} satisfies Tables;
