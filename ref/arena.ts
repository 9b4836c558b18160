import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { rounded } from './shared/curves';
import { goods, item } from './shared/goods';

const { gold, diamonds, arenaCoins } = Currency;
const { commonVoucher, rareVoucher, ascensionPill, goldChest, experienceChest, shardsOf5Stars } = Item;
const ticket = 200034;

/** Chests for the number of fights in a season. */
const boxes: readonly (readonly [fights: number, refId: number, number: number])[] = [
  [10, diamonds, 100],
  [22, commonVoucher, 3],
  [38, ascensionPill, 60],
  [55, diamonds, 200],
  [75, experienceChest, 5],
  [95, rareVoucher, 2],
  [120, shardsOf5Stars, 20],
];

/** Ranks with the same reward. */
const tiers: readonly (readonly [first: number, last: number])[] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 6],
  [7, 10],
  [11, 15],
  [16, 20],
  [21, 30],
  [31, 50],
  [51, 100],
];

/** The reward of a tier: 20 % less than the previous one. */
const share = (whole: number, tier: number): number => Math.max(rounded(whole * 0.8 ** tier), 1);

export default {
  itemRef_2: [
    item(ticket, '擂台令', 4, '免费次数用尽之后，凭此令登台挑战。', {
      obtainMethod: [eCARD_FUNCTION_TYPE.LEITAIPAIMING],
    }),
  ],

  pLConfigRef: [
    { key: 'plFightItem', value: [goods(ticket, 1)] },
    { key: 'plBuyTicketItem', value: [[goods(diamonds, 50)]] },
    { key: 'plSkillBattleTimes', value: 20 },
    { key: 'plFreeTimes', value: 5 },
    { key: 'plMaxBuyTimes', value: 10 },
    { key: 'plSeasonDays', value: 14 },
    { key: 'plWinReward', value: [goods(arenaCoins, 30), goods(gold, 5000)] },
    { key: 'plLikeTimes', value: 3 },
    { key: 'plLikeReward', value: [goods(gold, 10_000)] },
  ],

  pLBoxRewardRef: boxes.map(([challengeNum, refId, number], index) => ({
    refId: index + 1,
    challengeNum,
    reward: [goods(refId, number)],
  })),

  pLRankRewardRef: tiers.map(([rangeMax, rangeMin], tier) => ({
    rangeMax,
    rangeMin,
    reward: [
      goods(diamonds, share(200, tier)),
      goods(arenaCoins, share(400, tier)),
      goods(goldChest, share(5, tier)),
    ],
    seasonReward: [
      goods(diamonds, share(2000, tier)),
      goods(arenaCoins, share(3000, tier)),
      goods(rareVoucher, share(10, tier)),
      goods(shardsOf5Stars, share(30, tier)),
    ],
  })),
} satisfies Tables;
