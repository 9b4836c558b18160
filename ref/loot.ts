/*
 * Builds the tables of a treasure hunt with three wheels: tickets and their shop wares, the prizes
 * on the wheels, chests for luck, and rewards for the ranking. Position is what ties the lists
 * together: tickets, wheels, luckPrizes, the cost keys and the wheel names are all in the same
 * sequence, and ids derive from their indexes. Reordering one list alone would therefore pair a
 * wheel with the wrong ticket or prizes.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { Tables } from '#app/ref/ref-rows';
import { runeId } from './rune';
import { eventButton } from './shared/event-button';
import { item } from './shared/goods';
import { helpText } from './shared/help-text';
import { fromLevel, itemShop, wareRow, weekly } from './shared/wares';

const { diamonds, treasurePoints } = Currency;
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
 * Found on the third wheel alone, in its rare slot and as its prize for 1000 luck.
 */
const dragonSoul = 200022;
/**
 * They share a slot of the third wheel at 8 percent each; the blade is also a luck prize there.
 */
const [blade, halberd] = [3000001, 3000002];
/**
 * The id of the price row, not an amount: the reset itself costs 50 diamonds.
 */
const resetPrice = 1201;

/**
 * The position here decides which wheel takes the ticket, and the shop id, 131 to 133. Price and
 * level concern the shop row only. The third ticket is also part of the ranking rewards.
 */
const tickets = [
  { refId: 200031, name: '夺宝令', quality: 3, price: 100, level: 18 },
  { refId: 200032, name: '高级夺宝令', quality: 4, price: 200, level: 30 },
  { refId: 200033, name: '超级夺宝令', quality: 5, price: 300, level: 30 },
];

/** Goods with their chance in percent. */
type Prize = readonly [refId: number, amount: number, percent: number];

/** The slots of each wheel, the rare prize first. Slots with several prizes contain a random one of them. */
const wheels: readonly (readonly Prize[])[][] = [
  [
    [
      [shardsOf5Stars, 20, 1],
      [rareVoucher, 10, 1],
    ],
    [[experienceChest, 2, 17.5]],
    [[rareVoucher, 1, 12.5]],
    [[goldChest, 2, 18]],
    [[diamonds, 300, 3]],
    [
      [ascensionPill, 50, 8],
      [ascensionPill, 30, 10],
    ],
    [[commonVoucher, 2, 15]],
    [[campaignChest, 1, 14]],
  ],
  [
    [
      [rebirthStone, 3, 1],
      [ironEssence, 3, 1],
    ],
    [[ascensionPill, 100, 20]],
    [[shardsOf5Stars, 5, 12.5]],
    [[rareVoucher, 2, 17]],
    [[diamonds, 800, 2.5]],
    [
      [1800002, 1, 10],
      [1800102, 1, 10],
    ],
    [[choiceChest, 1, 10]],
    [[shardsOf4Stars, 5, 16]],
  ],
  [
    [
      [dragonSoul, 1, 1],
      [shardsOf5Stars, 50, 1],
    ],
    [[shardsOf5Stars, 8, 18]],
    [
      [blade, 2, 8],
      [halberd, 2, 8],
    ],
    [[ironEssence, 2, 15]],
    [[diamonds, 1500, 2]],
    [
      [1800003, 1, 9],
      [1800103, 1, 9],
    ],
    [[rebirthStone, 1, 15]],
    [
      [choiceChest, 2, 9],
      [runeId(5), 1, 5],
    ],
  ],
];

/** Prizes for 200, 400, 600, 800 and 1000 luck on each wheel. */
const luckPrizes: Prize[][] = [
  [
    [commonVoucher, 10, 200],
    [diamonds, 200, 400],
    [rareVoucher, 5, 600],
    [shardsOf4Stars, 20, 800],
    [shardsOf5Stars, 30, 1000],
  ],
  [
    [rareVoucher, 5, 200],
    [diamonds, 500, 400],
    [choiceChest, 5, 600],
    [ironEssence, 3, 800],
    [rebirthStone, 5, 1000],
  ],
  [
    [choiceChest, 5, 200],
    [diamonds, 1000, 400],
    [ironEssence, 5, 600],
    [blade, 10, 800],
    [dragonSoul, 2, 1000],
  ],
];

/**
 * Both ends of a tier are inclusive, and each tier starts right after the one before, so no rank
 * is left out or rewarded twice. Ranks after 50 have no row. The shards also set the number of
 * tickets, a fifth rounded up: 60 shards bring 12 tickets, 5 bring 1.
 */
const rankTiers: readonly (readonly [min: number, max: number, diamonds: number, shards: number])[] = [
  [1, 1, 3000, 60],
  [2, 2, 2000, 40],
  [3, 3, 1500, 30],
  [4, 10, 1000, 20],
  [11, 20, 600, 10],
  [21, 50, 300, 5],
];
/** Minimum score for the ranking. */
const minScore = 100;

/**
 * The cost keys are listed as const so that they keep their literal types for the check against
 * Tables; their index picks the ticket. Treasure points grow with the wheel, 10, 20 and 30, while
 * luckyPoints is 10 for all three. The help text takes minScore from the constant, but its other
 * figures, such as the eight hours that resetHours also holds, are typed by hand and must be kept
 * in step.
 */
export default {
  functionActOpenRef: [eventButton('DUOBAO', '探宝', 240)],

  itemRef_2: tickets.map(({ refId, name, quality }) =>
    item(refId, name, quality, '转动夺宝轮盘所用。', {
      tips: '作用于:夺宝',
      goto: eCARD_FUNCTION_TYPE.DUOBAO,
      obtainMethod: [eCARD_FUNCTION_TYPE.mainShop],
    }),
  ),

  shopRef: tickets.map(({ refId, name, price, level }, index) =>
    wareRow(itemShop, 131 + index, diamonds, [name, refId, 1, price, weekly(50), fromLevel(level)]),
  ),

  constantConfigRef: [
    ...(['luckyTreasureOncecost', 'seniorTreasureOncecost', 'seniorTreasureOncecost2'] as const).map(
      (key, index) => ({
        key,
        value: [{ refId: tickets[index].refId, number: 1 }],
      }),
    ),
    { key: 'seniortreasureResetDay2', value: 7 },
  ],

  gamePriceRef: [
    {
      refId: resetPrice,
      type: eActivityCopyPrice.TREASURE,
      time: 1,
      cost: [{ refId: diamonds, number: 50 }],
    },
  ],

  treasureRef: ['幸运夺宝', '高级夺宝', '超级夺宝'].map((name, index) => ({
    refId: index + 1,
    name,
    luckyPoints: 10,
    point: [{ refId: treasurePoints, number: 10 * (index + 1) }],
    resetHours: 8,
  })),

  treasureRewardGroupRef: wheels.flatMap((slots, wheel) =>
    slots.flatMap((prizes, slot) =>
      prizes.map(([itemId, amount, percent], index) => {
        // Prizes of one slot share this id. It holds the wheel and the slot, both counted from 1:
        // the last slot of the third wheel is 30008.
        const rewardGroupId = (wheel + 1) * 10_000 + slot + 1;
        // Slot 0 is the rare prize, which may come once; both of its prizes carry the limit. For
        // other slots the key is left out instead of being set to 0.
        const limit = slot ? {} : { rewardTimes: 1 };
        // Turns percent into whole numbers without losing halves: 17.5 becomes 17,500. The
        // percentages of each wheel add up to 100, so its weights add up to 100,000; keep that sum
        // when changing a chance.
        const weight = Math.round(percent * 1000);
        // One more digit tells apart the prizes of a slot, so a slot can hold at most nine. The
        // rune, second in slot 30008, gets 300082.
        return { refId: rewardGroupId * 10 + index + 1, rewardGroupId, itemId, amount, weight, ...limit };
      }),
    ),
  ),

  treasureLuckyPrizeRef: luckPrizes.flatMap((prizes, wheel) =>
    prizes.map(([refId, number, demandLuckyValue], index) => ({
      refId: (wheel + 1) * 100 + index + 1,
      type: wheel + 1,
      demandLuckyValue,
      reward: [{ refId, number }],
    })),
  ),

  treasureRankRef: rankTiers.map(([min, max, gems, shards]) => ({
    min,
    max,
    limit: minScore,
    reward: [
      { refId: diamonds, number: gems },
      { refId: shardsOf5Stars, number: shards },
      { refId: tickets[2].refId, number: Math.ceil(shards / 5) },
    ],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.xingyunduobao,
      '夺宝',
      '以夺宝令转动轮盘，指针所停之处即为所得，并累积幸运值与夺宝积分。',
      '轮盘八格各有奖励，点击轮盘中央可看每种奖励的概率；头奖每轮只出一次，得后该格关闭，其余各格按比例分摊。',
      '每八小时可免费刷新轮盘一次，也可以元宝随时刷新。',
      '幸运值达到要求即可开启宝箱，五只宝箱全部开启后重新累积。',
      'VIP2起可连续夺宝：幸运夺宝以12枚令牌转15次，高级与超级夺宝以10枚转10次。',
      `超级夺宝每次得10点榜单积分，每七日结算一轮，积分达到${minScore}者按名次发放榜单奖励。`,
    ),
  ],
} satisfies Tables;
