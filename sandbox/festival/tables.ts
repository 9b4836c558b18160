import { Currency } from '#app/enum/goods';
import type { BuyLimit } from '#app/enum/shop';
import { type GoodsPair, goodsOfPairs } from '#ref/shared/goods';
import { tasks, tiers } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import { drawsFrom, lottery } from './lottery';

// Tables that many festivals share. See `fair.ts` for festivals with a market stall and a kitchen.

export const festivalDays = 7;

/**
 * Creates tasks for login days.
 *
 * @param days rewards by day
 */
export const loginTasks = (...days: readonly (readonly GoodsPair[])[]) =>
  tasks(
    days.map((goods, index) => ({
      taskRefId: index + 1,
      sort: index + 1,
      name: `累计登录${index + 1}天`,
      finishCondition: { type: 'daysHere', target: index + 1 },
      reward: goodsOfPairs(goods),
    })),
  );

/**
 * Creates packs by their prices in yuan. Each also contains the diamonds that its price would buy. Packs for 0 are
 * free.
 */
export const festivalPacks = (
  buyType: BuyLimit,
  ...list: readonly [yuan: number, count: number, ...goods: GoodsPair[]][]
) =>
  packs(
    list.map(([yuan, count, ...goods], index) => ({
      refId: index + 1,
      ...(yuan && { goodsId: `pay_${yuan}` }),
      count,
      buyType,
      reward: goodsOfPairs(yuan ? [[Currency.diamonds, yuan * 10], ...goods] : goods),
    })),
  );

/** Creates rewards for total payments in yuan during the festival. */
export const festivalTiers = (...list: readonly [yuan: number, ...goods: GoodsPair[]][]) =>
  tiers(
    list.map(([yuan, ...goods], index) => ({
      refId: index + 1,
      title: `累计充值${yuan}元`,
      number: yuan * 10,
      reward: goodsOfPairs(goods),
    })),
  );

/** Number of prizes that are shown in the scene. */
const shownFinds = 5;

/**
 * Creates a lottery whose draws cost one ticket, or 45 for 50 draws.
 *
 * @param finds random prizes with their weights, the best first
 * @param wishes prizes that players can select, with the number of draws that guarantees them and their limit
 */
export const festivalLottery = (
  ticket: number,
  finds: readonly [weight: number, ...goods: GoodsPair][],
  wishes: readonly [draws: number, times: number, ...goods: GoodsPair][],
) =>
  lottery(
    [
      ...finds.map(([weight, ...goods], index) => ({
        refId: index + 1,
        type: 1,
        weight,
        order: index < shownFinds ? 1 : 0,
        reward: goodsOfPairs([goods]),
      })),
      ...wishes.map(([luckyPoint, availableTimes, ...goods], index) => ({
        refId: 101 + index,
        type: 2,
        luckyPoint,
        availableTimes,
        reward: goodsOfPairs([goods]),
      })),
    ],
    { cost: { refId: ticket, number: 1 }, bundles: { 50: 45 } },
  );

/**
 * Creates tasks for numbers of draws from a lottery.
 *
 * @param prizes the lottery's table
 */
export const drawTasks = (prizes: string, ...list: readonly [draws: number, ...goods: GoodsPair[]][]) =>
  tasks(
    list.map(([draws, ...goods], index) => ({
      taskRefId: index + 1,
      name: `累计抽奖${draws}次`,
      desc: `累计抽奖${draws}次`,
      count: draws,
      finishCondition: drawsFrom(prizes, draws),
      reward: goodsOfPairs(goods),
    })),
  );
