/*
 * Builds the tables of a hall where players draw heroes of a chosen camp. Vouchers pay for draws,
 * draws yield coins, and coins buy hero fragments in a shop; a second shop trades hero souls for
 * vouchers, coins and the essence that replaces heroes. Pools and prize classes are declared once
 * and crossed in the export, so that prize rows, previews and the rates in the help text follow
 * the same numbers.
 */
import { eCARD_FUNCTION_TYPE, JumpId } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { ePOOL_PRICE } from '#app/enum/summon';
import type { Tables } from '#app/ref/ref-rows';
import { drawShares, percent } from '#app/utils/pool-odds';
import { heroes } from './hero';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { shards, shardsOf } from './shared/hero-shards';
import { fromLevel, inAll, itemShop, reduced, shop, wareRow, weekly } from './shared/wares';

const { diamonds, sageCoins, heroSouls } = Currency;
/**
 * These ids tie the item rows to the draw price, the replacement costs and the wares of two shops.
 */
const [voucher, essence] = [200011, 200012];
const hallLevel = 26;

/** The pools of the hall by camp: 魏, 蜀, 吴, and 神 with 魔. */
const pools = [[1], [2], [3], [4, 5]].map((camps, index) => ({
  refId: 2001 + index,
  sort: index + 1,
  heroes: heroes.filter(({ camp, initialStar }) => camps.includes(camp) && initialStar >= 4),
}));

/** Contents of each pool. The best one is guaranteed after fifty draws. */
const classes = [
  { star: 5, isWhole: true, number: 1, weight: 2, guarantee: 50 },
  { star: 4, isWhole: true, number: 1, weight: 8 },
  { star: 5, isWhole: false, number: 5, weight: 30 },
  { star: 4, isWhole: false, number: 10, weight: 60 },
].map((one, index) => ({ ...one, classRefId: index + 1 }));

/**
 * Shares are looked up by `classRefId`, not by position. The weights add up to 100, so each reads
 * as a percentage as long as the guarantee is left aside.
 */
const odds = drawShares(classes);

/** Percentage of draws that give heroes with this star, or their fragments. */
function rateOf(star: number, isWhole: boolean): number {
  // The assertion holds for stars 4 and 5, which each have one whole and one fragment class.
  // Another star would find nothing and throw here.
  const { classRefId } = classes.find(one => one.star === star && one.isWhole === isWhole)!;
  return Number.parseFloat(percent(odds.get(classRefId)!));
}

/** Classes must have different ids in each pool. */
const classId = (pool: number, { classRefId }: { classRefId: number }) => pool * 10 + classRefId;

/**
 * The index counts heroes after the filter, so the second, eighth and fourteenth wares and so on
 * are reduced, and a hero inserted earlier shifts this. At 20 coins a draw, an unreduced five-star
 * ware for 300 takes 15 draws, a four-star one for 120 takes 6.
 */
const letters = shop(
  { id: 480, key: 'sage', name: '聚义商城', currency: sageCoins, consumeResources: [sageCoins] },
  heroes
    .filter(({ camp, initialStar }) => camp <= 5 && initialStar >= 4)
    .map(({ name, initialStar }, index) => [
      ...shards(name),
      10,
      initialStar === 5 ? 300 : 120,
      weekly(initialStar === 5 ? 2 : 5),
      index % 6 === 1 ? reduced(75) : {},
    ]),
);

/**
 * Ten essences cost 300 souls, so replacing a five-star hero, which takes 50, costs 1500.
 */
const exchange = shop(
  {
    id: 481,
    key: 'sage_exchange',
    name: '聚义',
    currency: heroSouls,
    refreshParam: { week: 1, hour: 0 },
  },
  [
    ['聚义令', voucher, 1, 400, weekly(20)],
    ['聚义精华', essence, 10, 300, weekly(10)],
    ['贤士令', sageCoins, 50, 500, weekly(5)],
    ['突破丹', Item.ascensionPill, 50, 200, weekly(10)],
    ['轮回石', Item.rebirthStone, 1, 1200, inAll(3)],
  ],
);

/**
 * Pool and prize rows meet through `classId`: class 1 of pool 2001 becomes 20011. An eleventh
 * class would get 20021, which already belongs to the next pool. Classes without a guarantee lack
 * that key, because spreading `undefined` adds nothing.
 */
export default {
  getAwayRef: [{ id: JumpId.sageExchange, name: '将魂兑换', jumpClass: eCARD_FUNCTION_TYPE.JUYITING }],

  itemRef_2: [
    item(voucher, '聚义令', 5, '在聚义厅招揽一方豪杰所用。', {
      tips: '作用于:聚义厅',
      goto: eCARD_FUNCTION_TYPE.JUYITING,
      obtainMethod: [JumpId.sageExchange, eCARD_FUNCTION_TYPE.mainShop],
    }),
    item(essence, '聚义精华', 5, '在聚义厅置换武将所用。', {
      key: 'item_ju_yi_jing_hua',
      tips: '作用于:武将置换',
      goto: eCARD_FUNCTION_TYPE.JUYITING,
      obtainMethod: [JumpId.sageExchange, eCARD_FUNCTION_TYPE.mainShop],
    }),
  ],

  poolInfoRef: pools.map(({ refId, sort }) => ({
    refId,
    type: ePOOL_PRICE.SAGE,
    sort,
    freeCount: 0,
    callVoucher: [{ refId: voucher, number: 1 }],
    oncePrice: [],
    point: [{ refId: sageCoins, number: 20 }],
  })),

  poolRef: pools.flatMap(({ refId }) =>
    classes.map(one => ({
      poolRefId: refId,
      classRefId: classId(refId, one),
      weight: one.weight,
      ...(one.guarantee && { guarantee: one.guarantee }),
    })),
  ),

  poolItemRef: pools.flatMap(pool =>
    classes.map(one => ({
      classRefId: classId(pool.refId, one),
      itemRefId: pool.heroes
        .filter(({ initialStar }) => initialStar === one.star)
        .map(({ refId }) => ({ refId: one.isWhole ? refId : shardsOf(refId), number: one.number })),
    })),
  ),

  poolPreviewRef: pools.flatMap(pool =>
    [4, 5].map(star => ({
      poolRefId: pool.refId,
      star,
      rate: { piece: rateOf(star, true), full: rateOf(star, false) },
      monsterRefId: pool.heroes.filter(({ initialStar }) => initialStar === star).map(({ refId }) => refId),
    })),
  ),

  constantConfigRef: [
    { key: 'fourStarReplacementCost', value: [{ refId: essence, number: 20 }] },
    { key: 'fiveStarReplacementCost', value: [{ refId: essence, number: 50 }] },
  ],

  shopLabelRef: [letters.label, exchange.label],
  shopRef: [
    ...letters.wares,
    ...exchange.wares,
    wareRow(itemShop, 101, diamonds, ['聚义令', voucher, 1, 300, weekly(20), fromLevel(hallLevel)]),
    wareRow(itemShop, 102, diamonds, ['聚义精华', essence, 10, 200, weekly(10), fromLevel(hallLevel)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.SAGE,
      '聚义厅',
      '以聚义令招揽魏、蜀、吴、神魔四方豪杰，所得皆出自所选阵营。',
      `每次招募：五星武将${rateOf(5, true)}%，四星武将${rateOf(4, true)}%，五星碎片${rateOf(5, false)}%，四星碎片${rateOf(4, false)}%；每50次必得五星武将。`,
      '每次招募另得贤士令，可在聚义商城兑换武将碎片。',
      '以聚义精华可将魏、蜀、吴的四星、五星武将置换为另一名武将，等级、星级与阶级不变。',
      '上阵或锁定的武将不能置换。支付精华后即可看到来者，去留由主公决定；其间升星，则不能再换。',
    ),
  ],
} satisfies Tables;
