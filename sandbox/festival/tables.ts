import { Currency } from '#app/enum/goods';
import type { BuyLimit } from '#app/enum/shop';
import { type GoodsPair, goodsOfPairs } from '#ref/shared/goods';
import { tasks, tiers } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import { drawsFrom, lottery } from './lottery';

// What many festivals have. Those with a stall and a kitchen are made in fair.ts.

export const festivalDays = 7;

/** What the days bring on which a player comes, the first one first. */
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

/** Packs by their prices in yuan, each with the jade that its price would buy. One for 0 is free. */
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

/** Rewards for who has paid so many yuan since the festival began. */
export const festivalTiers = (...list: readonly [yuan: number, ...goods: GoodsPair[]][]) =>
  tiers(
    list.map(([yuan, ...goods], index) => ({
      refId: index + 1,
      title: `累计充值${yuan}元`,
      number: yuan * 10,
      reward: goodsOfPairs(goods),
    })),
  );

/** So many of the finds hang where everybody looks. */
const shownFinds = 5;

/**
 * A lottery that takes a ticket for each draw, and 45 for fifty.
 *
 * @param finds - what may come, and how often, the best first
 * @param wishes - what the player's luck can work for: after so many draws, and so many times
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

/** Rewards for so many draws from the lottery with a table of prizes. */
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
