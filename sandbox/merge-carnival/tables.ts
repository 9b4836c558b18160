/*
 * Defines the tables of the merge carnival, keyed by table name. The rocket pays for lottery
 * draws; the coin is collected from gifts, draws, tasks, packs, logins and ranks and is passed to
 * every row of the shop shelf. Most tables are plain data given to shared builders. The gifts are
 * the exception: they form a chain in which each lock looks up the player's purchases in the
 * current run, so the table refers back to itself through `hasGift`.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { BuyLimit } from '#app/enum/shop';
import { carnivalTables as names } from '#features/mergeCarnival/table-names';
import { festivalGoods } from '#ref/shared/festival-goods';
import { type GoodsPair, goods, goodsOfPairs } from '#ref/shared/goods';
import { runeGoods } from '#ref/shared/rune-goods';
import { daily, fromVip, inAll, reduced, wareRow } from '#ref/shared/wares';
import type { Player } from '#sandbox/core/player';
import { type Activity, buttonSettings } from '#sandbox/events/activities';
import { eventRanking } from '#sandbox/events/event-ranking';
import { shopItems } from '#sandbox/events/event-shop';
import { EventContext } from '#sandbox/events/event-table';
import { packs } from '#sandbox/events/packs';
import { plans } from '#sandbox/events/plans';
import { runOfType } from '#sandbox/events/runs';
import { drawTasks, festivalLottery, festivalPacks, loginTasks } from '#sandbox/festival/tables';

/**
 * The rocket is named both in the `drawCost` setting and in the lottery, and the two must agree.
 */
const { rocket, unityCoin: coin } = festivalGoods;
const { diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  campaignChest,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
} = Item;
/**
 * Names and ids are matched by position, so `chosenFate` gets 200354. Keep both lists in the same
 * order.
 */
const [fateCasket, chosenFate] = [200353, 200354];

/** Gifts for money. Each one requires the previous one. */
const gifts: readonly [yuan: number, ...goods: GoodsPair[]][] = [
  [6, [rocket, 5], [coin, 60]],
  [30, [rocket, 15], [coin, 300], [runeGoods.dust, 100]],
  [68, [rocket, 30], [coin, 700], [runeGoods.chain, 10]],
  [128, [rocket, 60], [coin, 1300], [shardsOf5Stars, 50]],
  [328, [rocket, 150], [coin, 3500], [chosenFate, 1], [rebirthStone, 10]],
];

/**
 * The position gives the id, and the price gives the product and the diamonds: the first gift is
 * number 1, `pay_6`, with 6 * 10 = 60 diamonds ahead of its listed goods. The lock for gift 3 asks
 * for gift 2. Using `chain` inside `hasGift` works because the lock runs only when called, after
 * this constant has been set; calling it while the table is being built would fail.
 */
const chain = packs(
  gifts.map(([yuan, ...goods], index) => ({
    refId: index + 1,
    goodsId: `pay_${yuan}`,
    count: 1,
    buyType: BuyLimit.inAll,
    reward: goodsOfPairs([[diamonds, yuan * 10], ...goods]),
  })),
  { lock: (player, { refId }) => (hasGift(player, refId - 1) ? undefined : '请先购买前一份礼遇') },
);

/**
 * Tells whether a player has bought a gift in the current run. The number 0 stands for the missing
 * predecessor of the first gift and counts as bought.
 */
function hasGift(player: Player, refId: number): boolean {
  const run = runOfType(player.world, 'mergeCarnival');
  // Covers two cases at once: 0 gives true, so the first gift is open, while any other number
  // without a current run gives false and stays locked.
  if (!refId || !run) return !refId;
  // The name must match the key of the chain in the tables below, since the purchases are read
  // through this context.
  const bought = chain.list(new EventContext(player, run, names.gifts)).bought();
  return bought.some(gift => gift.refId === refId);
}

/**
 * Turns a list of rewards into an object keyed by day, starting at 1: seven lists give the keys 1
 * to 7. A day without a reward would need an empty list, or later rewards would move forward.
 */
const days = (...rewards: readonly (readonly GoodsPair[])[]) =>
  Object.fromEntries(rewards.map((goods, index) => [index + 1, goodsOfPairs(goods)]));

/** The minimum score for the ranks is ten per yuan. */
const tier = (min: number, max: number, yuan: number, ...goods: GoodsPair[]) => ({
  min,
  max,
  limit: yuan * 10,
  title: `累充达到${yuan}元`,
  reward: goodsOfPairs(goods),
});

/**
 * The type is taken from the fourth parameter of `wareRow`, so a change there is checked here.
 * Each row's number comes from its position, starting at 1; add new wares at the end to keep the
 * existing numbers.
 */
const shelf: readonly Parameters<typeof wareRow>[3][] = [
  ['自选天命匣', chosenFate, 1, 4800, inAll(1)],
  ['五星武将碎片', shardsOf5Stars, 10, 600, reduced(80), inAll(5)],
  ['轮回石', rebirthStone, 1, 500, inAll(10)],
  ['紫微星珠', runeGoods.pearl, 1, 900, inAll(5)],
  ['锁命丝', runeGoods.chain, 2, 240, daily(3)],
  ['天命星砂', runeGoods.dust, 20, 120, daily(5)],
  ['突破丹', ascensionPill, 60, 60, daily(5)],
  ['求贤令', commonVoucher, 2, 50, daily(5)],
  ['招贤令', rareVoucher, 5, 900, fromVip(4), inAll(3)],
  ['天命匣', fateCasket, 5, 700, fromVip(7), inAll(3)],
];

/**
 * The ranking covers ranks 1 to 50 without gaps, and its minimum scores fall with the rank: 500
 * yuan gives 5000 for the first place, and 6 yuan gives 60 for ranks 21 to 50. Keep the ranges
 * adjacent when changing a tier. `drawTasks` takes the name of the prize table, so it follows the
 * draws of that lottery.
 */
export const carnivalEventTables = {
  [names.settings]: [
    ...buttonSettings('mergeCarnival', '活动_合服'),
    { key: 'drawCost', value: [goods(rocket, 1)] },
  ],
  [names.prizes]: festivalLottery(
    rocket,
    [
      [2, runeGoods.pearl, 1],
      [4, rebirthStone, 2],
      [6, shardsOf5Stars, 10],
      [10, runeGoods.chain, 3],
      [14, diamonds, 188],
      [40, coin, 100],
      [60, runeGoods.dust, 15],
      [90, commonVoucher, 2],
      [120, ascensionPill, 30],
      [160, coin, 20],
    ],
    [
      [150, 1, chosenFate, 2],
      [100, 2, HeroId.xiangYu, 1],
      [80, 3, runeGoods.pearl, 12],
      [60, 5, shardsOf5Stars, 50],
      [50, 5, rebirthStone, 8],
      [40, 5, rareVoucher, 15],
      [30, 8, runeGoods.chain, 15],
      [30, 8, choiceChest, 8],
      [20, 10, coin, 500],
    ],
  ),
  [names.drawTasks]: drawTasks(
    names.prizes,
    [10, [coin, 100]],
    [30, [runeGoods.dust, 100]],
    [60, [coin, 500]],
    [100, [runeGoods.chain, 15]],
    [150, [shardsOf5Stars, 40]],
    [200, [runeGoods.pearl, 6]],
    [300, [chosenFate, 1]],
  ),
  [names.gifts]: chain,
  [names.plans]: plans([
    {
      refId: 1,
      name: '元宝计划·第一周',
      goodsId: 'pay_98',
      count: 1,
      buyType: BuyLimit.inAll,
      reward: [goods(diamonds, 980)],
      daysToReward: days(
        [[diamonds, 200]],
        [[diamonds, 200]],
        [[diamonds, 300]],
        [[diamonds, 300]],
        [[diamonds, 400]],
        [[diamonds, 400]],
        [
          [diamonds, 888],
          [coin, 500],
        ],
      ),
    },
    {
      refId: 2,
      name: '元宝计划·第二周',
      goodsId: 'pay_198',
      count: 1,
      buyType: BuyLimit.inAll,
      reward: [goods(diamonds, 1980)],
      daysToReward: days(
        [[diamonds, 400]],
        [[diamonds, 400]],
        [[diamonds, 600]],
        [[diamonds, 600]],
        [[diamonds, 800]],
        [[diamonds, 800]],
        [
          [diamonds, 1888],
          [coin, 1200],
        ],
      ),
    },
  ]),
  [names.ranking]: eventRanking([
    tier(1, 1, 500, [diamonds, 5000], [chosenFate, 2], [shardsOf5Stars, 200], [coin, 5000]),
    tier(2, 2, 300, [diamonds, 3000], [chosenFate, 1], [shardsOf5Stars, 120], [coin, 3000]),
    tier(3, 3, 200, [diamonds, 2000], [runeGoods.pearl, 10], [shardsOf5Stars, 80], [coin, 2000]),
    tier(4, 10, 100, [diamonds, 1000], [runeGoods.pearl, 5], [coin, 1000]),
    tier(11, 20, 60, [diamonds, 600], [runeGoods.chain, 15], [coin, 600]),
    tier(21, 50, 6, [diamonds, 300], [coin, 300]),
  ]),
  [names.wares]: shopItems(shelf.map((ware, index) => wareRow(750, index + 1, coin, ware))),
  [names.packs]: festivalPacks(
    BuyLimit.inAll,
    [30, 3, [coin, 360]],
    [68, 3, [coin, 880]],
    [128, 2, [coin, 1800]],
    [328, 1, [coin, 5000]],
  ),
  [names.login]: loginTasks(
    [[rocket, 3]],
    [[coin, 200]],
    [[rocket, 5]],
    [[campaignChest, 5]],
    [[coin, 400]],
    [[choiceChest, 3]],
    [[shardsOf5Stars, 50]],
  ),
} satisfies Activity['tables'];
