/*
 * Describes the pools from which heroes are drawn: their prices, their chances and the help texts
 * that state these chances. `odds` is the single source for the chances. `poolRef` flattens it
 * into rows of pool and class, and `oddsText` reads the same rows back, so the numbers shown to
 * players follow a change of the weights. A class stands for a star and leads on to its heroes in
 * `poolItemRef`.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import {
  crazyThousandPoolId,
  ePOOL_PRICE,
  friendshipPoolId,
  SUMMON_TYPE_NORMAL,
  SUMMON_TYPE_SUPER,
  scorePoolId,
  vipForScorePool,
} from '#app/enum/summon';
import type { Tables } from '#app/ref/ref-rows';
import { drawShares, percent } from '#app/utils/pool-odds';
import { heroesByChance } from './hero';
import { eventButton } from './shared/event-button';
import { helpText } from './shared/help-text';

const { diamonds, summonPoints, friendshipPoints } = Currency;
const { commonVoucher, rareVoucher } = Item;

/** Id of the class with all heroes of this star. */
const classOf = (star: number) => 1000 + star;

/** Weights by star, and the number of draws after which it is guaranteed. */
type Odds = readonly [star: number, weight: number, guarantee?: number][];

/**
 * `satisfies` checks the entries but keeps the exact keys, so `oddsText` accepts only pools that
 * are listed here. The weights of each pool add up to 100. A star other than 3, 4 or 5 also needs
 * its class in `poolItemRef`, which lists just these three.
 */
const odds = {
  [SUMMON_TYPE_SUPER]: [
    [4, 94],
    [5, 6, 10],
  ],
  [SUMMON_TYPE_NORMAL]: [
    [3, 80],
    [4, 19, 10],
    [5, 1],
  ],
  [scorePoolId]: [[5, 100]],
  [friendshipPoolId]: [
    [3, 88],
    [4, 12],
  ],
  [crazyThousandPoolId]: [
    [3, 62],
    [4, 32],
    [5, 6, 10],
  ],
} satisfies Record<number, Odds>;

/**
 * `Object.entries` turns the pool ids into strings. `Number` turns them back, otherwise the strict
 * comparison in `oddsText` would match no row.
 */
const poolRef = Object.entries<Odds>(odds).flatMap(([pool, classes]) =>
  classes.map(([star, weight, guarantee]) => {
    // Spreading an undefined guarantee adds nothing, so classes without one have no such column at
    // all.
    return { poolRefId: Number(pool), classRefId: classOf(star), weight, ...(guarantee && { guarantee }) };
  }),
);

/** The description of a pool's chances, computed from the weights that the server uses. */
function oddsText(pool: keyof typeof odds, name: string): string {
  const classes: Odds = odds[pool];
  // Shares are looked up by class id. Each star of the pool has a share because these rows and
  // `classes` come from the same entry of `odds`.
  const shares = drawShares(poolRef.filter(({ poolRefId }) => poolRefId === pool));
  const list = classes.map(([star]) => `${star}星 ${percent(shares.get(classOf(star))!)}`);
  // Only the first guaranteed class gets into the text, which is enough while a pool has at most
  // one. `[5, 6, 10]` is described as a hero of 5 stars in every 10 draws; a pool without a
  // guarantee leaves the brackets out.
  const [sure] = classes.filter(([, , guarantee]) => guarantee);
  return `${name}：${list.join('，')}${sure ? `（含保底，每${sure[2]}次必得${sure[0]}星武将）` : ''}。`;
}

/**
 * A pool's `refId` in `poolInfoRef` is its key in `odds`. A draw from the super pool gives 10
 * summon points and one from the score pool costs 1000, so 100 draws earn one. The help text
 * repeats the 1000 as plain words and has to change together with the price. With the ratio of
 * 900, ten draws at 300 diamonds cost 2700 instead of 3000.
 */
export default {
  functionActOpenRef: [eventButton('SUMMON_CRAZY_THOUSAND', '千抽', 120)],

  poolInfoRef: [
    {
      refId: SUMMON_TYPE_SUPER,
      type: ePOOL_PRICE.DIAMAND,
      sort: 3,
      freeCount: 1,
      callVoucher: [{ refId: rareVoucher, number: 1 }],
      oncePrice: [{ refId: diamonds, number: 300 }],
      point: [{ refId: summonPoints, number: 10 }],
    },
    {
      refId: SUMMON_TYPE_NORMAL,
      type: ePOOL_PRICE.DIMENSITY,
      sort: 1,
      freeCount: 2,
      callVoucher: [{ refId: commonVoucher, number: 1 }],
      oncePrice: [],
    },
    {
      refId: scorePoolId,
      type: ePOOL_PRICE.SCORE,
      sort: 4,
      freeCount: 0,
      callVoucher: [],
      oncePrice: [{ refId: summonPoints, number: 1000 }],
    },
    {
      refId: friendshipPoolId,
      type: ePOOL_PRICE.FRIEND,
      sort: 2,
      freeCount: 0,
      callVoucher: [],
      oncePrice: [{ refId: friendshipPoints, number: 100 }],
    },
    {
      refId: crazyThousandPoolId,
      type: ePOOL_PRICE.CRAZY_THOUSAND,
      sort: 5,
      freeCount: 0,
      callVoucher: [],
      oncePrice: [],
    },
  ],

  poolRef,

  poolItemRef: [3, 4, 5].map(star => ({
    classRefId: classOf(star),
    itemRefId: heroesByChance
      .filter(({ initialStar }) => initialStar === star)
      .map(({ refId }) => ({ refId, number: 1 })),
  })),

  // Price of ten draws in thousandths of the normal price.
  constantConfigRef: [{ key: 'summonDiamondRatio', value: 900 }],

  poolConfigRef: [
    { key: 'crazyThousandGroup', value: 3 },
    { key: 'crazyThousandTimes', value: 1000 },
    { key: 'crazyThousandDays', value: [1, 2, 4] },
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.SUMMON,
      '武将招募',
      oddsText(SUMMON_TYPE_NORMAL, '普通招募'),
      oddsText(friendshipPoolId, '结义招募'),
      oddsText(SUMMON_TYPE_SUPER, '高级招募'),
      oddsText(scorePoolId, '积分寻访'),
      '普通招募与高级招募每日皆有免费次数，次日恢复。',
      `高级招募可得招募积分，VIP${vipForScorePool}起，积满1000即可寻访一位五星武将。`,
    ),
    helpText(
      NormalInfoType.fengkuanqianchou,
      '疯狂千抽',
      oddsText(crazyThousandPoolId, '千抽'),
      '每次十连可得一组武将，存入队列之前可以反复重抽。',
      '每个队列只能暂存一组武将，存入后不能更改。',
      '首轮可领取一组武将，其后每轮可领取两组；四星以下的武将化为将魂。',
      '每轮结束时尚未领取者，选定的武将中最好的几组将以邮件送达。',
    ),
  ],
} satisfies Tables;
