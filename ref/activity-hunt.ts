/*
 * Builds the tables of a treasure hunt with two kinds of draw, one paid with maps and one with
 * keys. The `prizes` list feeds two tables: the reward rows say what can be won, and the site rows
 * give each of the eight grids its reward group and weight. Draws also yield coins, which the
 * exchange rows built from `wares` take as their price. The position of a prize or ware determines
 * its ids, so reordering a list renumbers the rows.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { BuyLimit } from '#app/enum/shop';
import type { RefRow, Tables } from '#app/ref/ref-rows';
import { runeId } from './rune';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { daily, inAll, itemShop, reduced, wareRow } from './shared/wares';

const { diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  experienceChest,
  campaignChest,
  choiceChest,
  shardsOf4Stars,
  shardsOf5Stars,
  rebirthStone,
  ironEssence,
} = Item;
/**
 * These ids tie the tables together: the item rows define them, the configuration names them as
 * costs and yield, and the exchange charges `coin`.
 */
const [map, huntKey, coin] = [201550, 280012, 280013];
const shopJump = eCARD_FUNCTION_TYPE.mainShop;
const huntJump = eCARD_FUNCTION_TYPE.qianKunPocket;
/**
 * The help text states this price, the daily limit of 200 and the one free draw in words of its
 * own, so a change here or in the configuration must be repeated there.
 */
const keyPrice = 100;

type Site = RefRow<'universeTreasureSiteRef'>;

/**
 * The order matters: the prize at index 0 fills the columns starting with `one`, the prize at
 * index 7 those starting with `eight`. A ninth prize would have no name here and produce a column
 * starting with `undefined`.
 */
const grids = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight'] as const;

/** `times` is the number of times that it can be won, `weight` the chance in ten-thousandths. */
type Prize = readonly [refId: number, amount: number, rank: number, times: number, weight: number];

/** The eight prizes for each kind of draw: with maps, and with keys. */
const prizes: readonly (readonly Prize[])[] = [
  [
    [shardsOf5Stars, 50, 1, 2, 50],
    [ascensionPill, 30, 0, 0, 1900],
    [rebirthStone, 2, 2, 6, 150],
    [goldChest, 2, 0, 0, 2300],
    [runeId(5), 1, 3, 20, 400],
    [experienceChest, 2, 0, 0, 2200],
    [diamonds, 300, 4, 40, 600],
    [campaignChest, 1, 0, 0, 2400],
  ],
  [
    [diamonds, 5888, 1, 1, 20],
    [commonVoucher, 1, 0, 0, 2600],
    [diamonds, 1288, 2, 5, 80],
    [ascensionPill, 20, 0, 0, 2200],
    [diamonds, 588, 3, 20, 300],
    [goldChest, 1, 0, 0, 2300],
    [diamonds, 188, 4, 50, 900],
    [rareVoucher, 1, 0, 0, 1600],
  ],
];

/**
 * Joins a site's grid to its reward row, so both tables must take the id from here. Kinds count
 * from 1 and positions from 0: the first map prize gets 1 * 1000 + 0 + 1 = 1001, the last key
 * prize 2008.
 */
const groupOf = (kind: number, at: number) => kind * 1000 + at + 1;

/** Shop items: name, goods, amount and price in coins. */
const wares: readonly (readonly [string, number, number, number, ...object[]])[] = [
  ['五星武将碎片', shardsOf5Stars, 30, 500, reduced(80), inAll(2)],
  ['轮回石', rebirthStone, 1, 120, inAll(5)],
  ['玄铁之精', ironEssence, 1, 100, inAll(10)],
  ['军需自选箱', choiceChest, 1, 60, inAll(20)],
  ['招贤令', rareVoucher, 1, 40, daily(5)],
  ['四星武将碎片', shardsOf4Stars, 10, 60, inAll(10)],
  ['突破丹', ascensionPill, 50, 20, daily(10)],
  ['经验匣', experienceChest, 1, 5],
  ['铜钱箱', goldChest, 1, 5],
];

/**
 * In the exchange rows the extras of a ware are spread last, so `reduced`, `daily` or `inAll` can
 * replace the defaults of full price and no limit. A ware without extras, such as the last two,
 * keeps those defaults.
 */
export default {
  functionActOpenRef: [eventButton('qianKunPocket', '乾坤袋', 250)],

  itemRef_2: [
    item(map, '藏宝图', 4, '绘有前朝秘藏所在，珍奇探宝所用。用不完的，下次活动仍可使用。', {
      goto: huntJump,
      obtainMethod: [huntJump, shopJump],
    }),
    item(huntKey, '寻宝钥匙', 5, '可启乾坤之门，元宝探宝所用。不足时可以元宝补足。', {
      goto: huntJump,
      obtainMethod: [huntJump],
    }),
    item(coin, '寻宝币', 4, '每次探宝皆有所得，可在探宝兑换中换取奇珍。用不完的，下次活动仍可使用。', {
      goto: huntJump,
      obtainMethod: [huntJump],
    }),
  ],

  shopRef: [wareRow(itemShop, 520, diamonds, ['藏宝图', map, 1, 100, daily(20)])],

  // The client reads some of these rows by their positions.
  universeTreasureConfigRef: [
    { key: 'id', value: eCARD_FUNCTION_TYPE.qianKunPocket },
    { key: 'icon', value: '活动_探宝' },
    { key: 'luckyCost', value: [{ refId: map, number: 1 }] },
    { key: 'luckyNum', value: [1, 10, 50] },
    { key: 'yuanBaoCost', value: [{ refId: huntKey, number: 1 }] },
    { key: 'yuanBaoNum', value: [1, 10, 50] },
    { key: 'keyPrice', value: keyPrice },
    { key: 'luckyDayLimit', value: 200 },
    { key: 'yuanBaoDayLimit', value: 200 },
    { key: 'yuanBaoDayFree', value: 1 },
    { key: 'luckyCoin', value: 1 },
    { key: 'yuanBaoCoin', value: 1 },
    { key: 'coin', value: coin },
  ],

  universeTreasureRewardRef: prizes.flatMap((kind, index) =>
    kind.map(([itemId, amount, Subscript, rewardTimes], at) => ({
      refId: (index + 1) * 100 + at + 1,
      rewardGroupId: groupOf(index + 1, at),
      itemId,
      amount,
      Subscript,
      rewardTimes,
    })),
  ),

  universeTreasureSiteRef: prizes.map((kind, index) => {
    // Turns each prize into two columns; the first map prize gives `oneGridGroupId` 1001 and
    // `oneGridWeight` 50. The weights of each kind add up to 10,000, so raising one calls for
    // lowering another.
    const columns = kind.flatMap(([, , , , weight], at) => [
      [`${grids[at]}GridGroupId`, groupOf(index + 1, at)],
      [`${grids[at]}GridWeight`, weight],
    ]);
    // `Object.fromEntries` loses the exact column names, hence the cast. The compiler therefore
    // won't notice a missing or misspelt grid column.
    return { refId: index + 1, ...Object.fromEntries(columns) } as Site;
  }),

  universeTreasureExchangeRef: wares.map(([name, refId, number, price, ...special], index) => ({
    shopRefId: index + 1,
    name,
    item: [{ refId, number }],
    price: [{ refId: coin, number: price }],
    discount: 100,
    buyType: BuyLimit.none,
    amount: 0,
    sort: index + 1,
    ...Object.assign({}, ...special),
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.qiankuntanbaoshuoming,
      '乾坤探宝',
      '珍奇探宝每次消耗藏宝图一张；元宝探宝每次消耗寻宝钥匙一把，钥匙不足时每把以一百元宝补足。',
      '元宝探宝每日可免费探一次。两种探宝每日各以二百次为限。',
      '带有等次的奖励有获得次数，次数用尽便不再出现。各奖励的概率可在奖池中查看。',
      '每探一次另得寻宝币一枚，可在兑换中换取奇珍。活动结束后寻宝币仍会保留。',
    ),
  ],
} satisfies Tables;
