/*
 * Builds an event with a prize draw, a picture puzzle, an exchange shop, paid packs and tasks,
 * held together by three currencies. A draw costs one token and also gives ten coins, coins buy
 * wares in the shop, and jade opens the tiles of the puzzle. The circle is closed by prizes: draws
 * can give jade, tiles can give tokens and coins, and the shop sells jade. The lists and helpers
 * above the export hold the balance, and the export maps them into rows.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { BuyLimit } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import type { Tables } from '#app/ref/ref-rows';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { TaskRow } from '#app/ref/rows/task';
import { eventButton } from './shared/event-button';
import { type GoodsPair, goods, goodsOfPairs, item } from './shared/goods';
import { helpText } from './shared/help-text';
import { goalColumns, goalText, type TaskGoal, taskGoals } from './shared/task-goals';
import { inAll, shop, weekly } from './shared/wares';
import { combs, flowers, pendants, portraits } from './shared/wife-goods';

const { diamonds } = Currency;
const {
  commonVoucher,
  rareVoucher,
  ascensionPill,
  goldChest,
  campaignChest,
  shardsOf4Stars,
  shardsOf5Stars,
  choiceChest,
  rebirthStone,
} = Item;
/** Currencies: for draws, for the shop, and for the puzzle. */
const [token, coin, jade] = [202660, 202661, 202662];
/** 赵飞燕, the main prize. */
const dancer = 1_600_005;

const wayToTerrace = eCARD_FUNCTION_TYPE.tongquexunfang;
/**
 * Shared by the three currencies, so that each names the terrace both as the place to go and as
 * its source.
 */
const wayThere = { goto: wayToTerrace, obtainMethod: [wayToTerrace] };

/** Prizes of a draw with their weights, the rarest first. */
const lots: readonly [weight: number, ...prize: GoodsPair][] = [
  [2, dancer, 1],
  [8, shardsOf5Stars, 20],
  [15, rebirthStone, 2],
  [25, pendants, 10],
  [40, rareVoucher, 2],
  [50, portraits, 2],
  [60, choiceChest, 1],
  [100, combs, 5],
  [120, shardsOf4Stars, 5],
  [130, jade, 2],
  [150, flowers, 10],
  [160, ascensionPill, 30],
  [140, goldChest, 2],
];

/**
 * Prizes under the tiles of one picture. Row ids follow the position from 1, and the help text
 * speaks of nine tiles, so the length has to stay in step with it.
 */
const tiles: readonly GoodsPair[] = [
  [rareVoucher, 3],
  [shardsOf5Stars, 5],
  [pendants, 5],
  [coin, 60],
  [diamonds, 100],
  [token, 2],
  [combs, 5],
  [flowers, 15],
  [goldChest, 3],
];

/**
 * Builds a pack from its price. With 6 yuan it gets the `goodsId` `pay_6` and 60 diamonds ahead of
 * the listed goods. With 0 yuan, `yuan && …` gives 0, whose spread adds nothing, so a free pack
 * has neither `goodsId` nor diamonds. `at` makes the `refId`, so it must differ between packs: 2
 * gives 180102.
 */
const pack = (
  at: number,
  name: string,
  yuan: number,
  count: number,
  ...reward: GoodsPair[]
): RechargeRow => ({
  refId: 180_100 + at,
  name,
  count,
  ...(yuan && { goodsId: `pay_${yuan}` }),
  reward: goodsOfPairs([...(yuan ? [[diamonds, yuan * 10] as const] : []), ...reward]),
});

/**
 * Name, description, count and goal columns all come from the same `goal` and `target`, so the
 * text can't drift from the condition. `at` is both the sort order and the end of the id: 4 gives
 * 37004. Columns from `goalColumns` would replace those written before them if the names were
 * equal.
 */
const task = (at: number, goal: TaskGoal, target: number, ...reward: GoodsPair[]): TaskRow => ({
  taskRefId: 37_000 + at,
  type: TaskShowType.TongQueXunFang,
  sort: at,
  name: goalText(goal, target),
  desc: goalText(goal, target),
  count: target,
  ...goalColumns(goal, target),
  reward: goodsOfPairs(reward),
});

/**
 * Each ware lists name, goods, amount, price in coins, limit and extras. From the ten coins of a
 * draw alone, 赵飞燕 at 2600 takes 260 draws, which is three days at 100 draws a day; tiles and the
 * largest pack shorten this.
 */
const terraceShop = shop({ id: 731, key: 'Tongque', name: '铜雀兑换', currency: coin }, [
  ['赵飞燕', dancer, 1, 2600, inAll(1)],
  ['五星武将碎片', shardsOf5Stars, 10, 260, weekly(5)],
  ['轮回石', rebirthStone, 1, 180, weekly(5)],
  ['招贤令', rareVoucher, 1, 60, weekly(10)],
  ['同心佩', pendants, 5, 100, weekly(10), { discount: 80 }],
  ['玉梳', combs, 5, 40, weekly(10)],
  ['并蒂莲', flowers, 10, 30, weekly(20)],
  ['翡翠', jade, 2, 50, weekly(10), { discount: 90 }],
  ['突破丹', ascensionPill, 50, 40, weekly(20)],
]);

/**
 * The preview takes the first eight entries of `lots`, from 赵飞燕 to the combs, so their order
 * matters beyond the row ids. The weights sum to 1000, which makes her weight of 2 a share of
 * 0.2%. `rechargeTypeRef_1801` carries the id of the row in `rechargeRef`. Of the packs, just the
 * free one gets a `buyType`, which limits it by day. The help text repeats the draw cost, the
 * coins, the daily limit and the price-bound resets by hand.
 */
export default {
  functionActOpenRef: [eventButton('tongquexunfang', '美人', 430)],

  itemRef_2: [
    item(token, '铜雀令', 5, '持令登台，可在铜雀台寻芳一次。用不完的，下次活动仍可使用。', wayThere),
    item(coin, '铜雀币', 4, '铜雀台上流通之币，可在兑换商城换取珍宝。用不完的，下次活动仍可使用。', wayThere),
    item(jade, '翡翠', 4, '可在美人拼图中翻开一块铜砖。用不完的，下次活动仍可使用。', {
      ...wayThere,
    }),
  ],

  tongQueConfigRef: [
    { key: 'id', value: eCARD_FUNCTION_TYPE.tongquexunfang },
    { key: 'tongQueDrawCost', value: [goods(token, 1)] },
    { key: 'tongQueDrawDayNum', value: 100 },
    {
      key: 'tongQueDrawPreviewReward',
      value: lots.slice(0, 8).map(([, refId, number]) => ({ refId, number })),
    },
    { key: 'tongQueDrawGift', value: [goods(coin, 10)] },
    { key: 'tongQuePuzzleCost', value: [goods(jade, 2)] },
    { key: 'tongQuePuzzleResetCost', value: [goods(diamonds, 50)] },
    { key: 'tongQuePuzzleResetNum', value: 3 },
  ],
  tongQuePictureRef: [{ refId: 1, maidRefId: dancer }],
  tongQueDrawRef: lots.map(([weight, ...prize], index) => ({
    refId: index + 1,
    weight,
    reward: [goods(...prize)],
  })),
  tongQuePuzzleRef: tiles.map((prize, index) => ({ refId: index + 1, reward: [goods(...prize)] })),

  shopLabelRef: [terraceShop.label],
  shopRef: terraceShop.wares,

  rechargeRef: [{ refId: 1801, key: RechargeType.TongQue }],
  rechargeTypeRef_1801: [
    { ...pack(1, '每日花笺', 0, 1, [token, 1], [jade, 2]), buyType: BuyLimit.daily },
    pack(2, '轻罗礼包', 6, 2, [token, 3], [jade, 6]),
    pack(3, '罗扇礼包', 30, 3, [token, 12], [jade, 20]),
    pack(4, '玉梳礼包', 68, 3, [token, 28], [combs, 20]),
    pack(5, '霓裳礼包', 128, 2, [token, 55], [pendants, 20]),
    pack(6, '飞燕礼包', 328, 2, [token, 150], [coin, 600]),
  ],

  taskRef_37: [
    task(1, taskGoals.logIn, 1, [token, 1], [jade, 2]),
    task(2, taskGoals.fightQuickly, 2, [jade, 2], [goldChest, 1]),
    task(3, taskGoals.fightInArena, 3, [token, 1], [flowers, 5]),
    task(4, taskGoals.drawHeroes, 10, [jade, 2], [commonVoucher, 2]),
    task(5, taskGoals.fightInCopies, 3, [token, 1], [campaignChest, 1]),
    task(6, taskGoals.donate, 1, [jade, 2], [combs, 1]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.tongquetai,
      '铜雀台',
      '每次寻芳消耗一枚铜雀令，可得一份奖励与十枚铜雀币，概率见奖励预览。',
      '每日最多寻芳一百次。',
      '铜雀币可在兑换商城中换取珍宝，限购次数每周重置。',
      '铜雀令与铜雀币在活动结束后仍会保留。',
    ),
    helpText(
      NormalInfoType.meirenpintu,
      '美人拼图',
      '消耗翡翠翻开铜砖，每块铜砖下藏有美人一角与一件珍宝，位置每次不同。',
      '九块铜砖全部翻开后，将免费重铺一幅新图。',
      '也可花费元宝提前重铺，每日限三次，未翻开的珍宝随之更换位置。',
    ),
  ],
} satisfies Tables;
