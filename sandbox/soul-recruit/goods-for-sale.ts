/*
 * Defines what the soul recruitment event sells: an exchange shop paid with jade, and packs that
 * contain banners, jade or other goods. The shop's wares are grouped by step and flattened into
 * rows that carry their step as `level`. Packs with a price are built by one helper, the daily
 * ones are written out. It is all plain data, which the event's activity puts into its tables.
 */
import { Currency, Item } from '#app/enum/goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import { inAll, reduced, wareRow } from '#ref/shared/wares';
import type { EventPack } from '#sandbox/events/packs';
import type { StepShopItem } from './steps';

const { banner, jade } = soulGoods;
const { gold, diamonds } = Currency;
const {
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
  refiningStone,
  luckyCharm,
} = Item;
/**
 * The event's prize list has the last two as plain numbers, so a changed id must be changed there
 * too.
 */
const [shardsOfFuHao, shardsOfXiangYu, shardsOfBaiQi] = [900401, 900402, 900602];

/** First number of the shop items' ids. */
const exchange = 730;

/** Items by step, with increasing prices. */
const steps: readonly (readonly Parameters<typeof wareRow>[3][])[] = [
  [
    ['铜钱箱', goldChest, 5, 20, inAll(10)],
    ['经验匣', experienceChest, 5, 20, inAll(10)],
    ['突破丹', ascensionPill, 50, 30, inAll(10)],
    ['精炼石', refiningStone, 20, 40, inAll(5)],
  ],
  [
    ['四星武将碎片', shardsOf4Stars, 10, 80, inAll(5)],
    ['行军宝箱', campaignChest, 5, 60, inAll(5)],
    ['元宝', diamonds, 200, 100, inAll(5)],
    ['增幸符', luckyCharm, 1, 90, inAll(3)],
  ],
  [
    ['招贤令', rareVoucher, 3, 150, inAll(5)],
    ['招魂幡', banner, 2, 180, inAll(5)],
    ['军需自选箱', choiceChest, 2, 150, inAll(5)],
  ],
  [
    ['五星武将碎片', shardsOf5Stars, 10, 360, inAll(5)],
    ['轮回石', rebirthStone, 2, 400, inAll(3)],
    ['妇好碎片', shardsOfFuHao, 10, 420, inAll(3)],
    ['招魂幡', banner, 10, 850, reduced(90), inAll(2)],
  ],
  [
    ['项羽碎片', shardsOfXiangYu, 20, 960, inAll(2)],
    ['白起碎片', shardsOfBaiQi, 50, 2200, inAll(1)],
  ],
];

/**
 * The number of an item comes from its place: the third ware of step 2 gets 2 * 10 + 2 = 22.
 * Inserting a ware therefore shifts the numbers after it in the step. A step has room for ten
 * wares, as an eleventh in step 1 would get 20, the first number of step 2.
 */
export const exchangeItems: readonly StepShopItem[] = steps.flatMap((wares, index) =>
  wares.map((ware, at) => ({
    ...wareRow(exchange, (index + 1) * 10 + at, jade, ware),
    level: index + 1,
  })),
);

/**
 * The `buyType` of the packs that have no `goodsId`.
 */
const daily = 1;

/**
 * The price decides both the product and the diamonds: 30 yuan give `pay_30` and 300 diamonds,
 * ahead of the goods listed.
 */
const pack = (
  refId: number,
  name: string,
  yuan: number,
  count: number,
  ...goods: GoodsPair[]
): EventPack => ({
  refId,
  name,
  goodsId: `pay_${yuan}`,
  count,
  reward: goodsOfPairs([[diamonds, yuan * 10], ...goods]),
});

/** Packs with the currency for drawing souls. */
export const bannerPacks: readonly EventPack[] = [
  {
    refId: 1,
    name: '每日魂礼',
    count: 1,
    buyType: daily,
    reward: [goods(banner, 1), goods(gold, 50_000)],
  },
  pack(2, '引魂礼包', 6, 2, [banner, 3], [ascensionPill, 20]),
  pack(3, '唤魂礼包', 30, 3, [banner, 12], [campaignChest, 3]),
  pack(4, '聚魂礼包', 68, 3, [banner, 28], [shardsOf4Stars, 20]),
  pack(5, '镇魂礼包', 128, 3, [banner, 55], [shardsOf5Stars, 10]),
  pack(6, '天魂礼包', 328, 0, [banner, 150], [shardsOf5Stars, 30]),
];

/** Packs with the currency of the exchange shop. */
export const jadePacks: readonly EventPack[] = [
  { refId: 1, name: '每日玉礼', count: 1, buyType: daily, reward: [goods(jade, 20)] },
  pack(2, '碎玉礼包', 6, 2, [jade, 60]),
  pack(3, '琢玉礼包', 30, 3, [jade, 320]),
  pack(4, '美玉礼包', 98, 3, [jade, 1080]),
  pack(5, '和璧礼包', 198, 0, [jade, 2280], [choiceChest, 2]),
];

/** Discounted packs. Each is unlocked by the task of the same number. */
export const giftPacks: readonly (EventPack & { oldPrice: number })[] = [
  { ...pack(201, '初见之礼', 6, 1, [banner, 5], [jade, 60]), oldPrice: 18 },
  { ...pack(202, '相知之礼', 30, 1, [banner, 20], [refiningStone, 60]), oldPrice: 68 },
  { ...pack(203, '同心之礼', 68, 1, [banner, 45], [luckyCharm, 5]), oldPrice: 128 },
  { ...pack(204, '患难之礼', 98, 1, [banner, 70], [shardsOf5Stars, 15]), oldPrice: 198 },
  { ...pack(205, '生死之礼', 198, 1, [banner, 150], [rebirthStone, 5]), oldPrice: 328 },
];
