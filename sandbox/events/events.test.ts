/*
 * Puts one two-day activity with a table of each kind through payments, claims, draws and mails.
 * Before each test, a new player enters, the activity is opened and its id is stored for `at` and
 * `buy`, which address requests and orders to it. Time stands still until a test raises `now`,
 * which the world's clock reads; a heartbeat then lets the server react before results are
 * checked.
 */
import { beforeEach, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { lottery, lotteryHandlers } from '#sandbox/festival/lottery';
import { mailsOf } from '#sandbox/mail/mails';
import { payOrder, placeOrder } from '#sandbox/recharge/orders';
import { countAction } from '#sandbox/task/actions';
import type { Activities } from './activities';
import { eventRanking } from './event-ranking';
import { shopItems } from './event-shop';
import { tasks, tiers } from './event-tasks';
import { packs } from './packs';
import { openActivity } from './running-activities';

const { gold, diamonds } = Currency;
const of = (refId: number, number: number) => [{ refId, number }];
const [pay6, pay30] = [1001, 1002];

/**
 * Payments count in tenths of a yuan, so a target of 60 is 6 yuan and 300 is 30. The diamond
 * rewards 5, 7, 11, 13 and 99 all differ, so an amount in a mail shows which row it came from.
 */
const activities: Activities = {
  newYear: {
    name: '新春贺喜',
    days: 2,
    every: 1000,
    tables: {
      taskRef: tasks([
        {
          taskRefId: 1,
          name: '登录2天',
          finishCondition: { type: 'daysHere', target: 2 },
          reward: of(diamonds, 5),
        },
        {
          taskRefId: 2,
          name: '首日充值6元',
          day: 1,
          finishCondition: { type: 'recharge', target: 60 },
          reward: of(diamonds, 7),
        },
      ]),
      dailyRef: tasks(
        [
          {
            taskRefId: 3,
            name: '充值30元',
            finishCondition: { type: 'recharge', target: 300 },
            reward: of(gold, 3),
          },
        ],
        { isDaily: true },
      ),
      packRef: packs([
        { refId: 1, buyType: BuyLimit.daily, count: 1, reward: of(gold, 10) },
        { refId: 2, goodsId: 'pay_6', count: 1, reward: of(gold, 600) },
        { refId: 3, goodsId: 'pay_30', reward: [], perDayReward: { 1: of(gold, 1), 2: of(gold, 2) } },
      ]),
      tierRef: tiers([{ refId: 1, number: 300, reward: of(diamonds, 11) }]),
      prizeRef: lottery(
        [
          { refId: 1, type: 1, reward: of(gold, 1) },
          { refId: 2, type: 2, luckyPoint: 3, availableTimes: 1, reward: of(gold, 1000) },
        ],
        { cost: { refId: diamonds, number: 1 }, bundles: { 10: 9 } },
      ),
      wareRef: shopItems([
        { shopRefId: 1, name: '爆竹', item: of(gold, 100), price: of(diamonds, 10), amount: 2 },
      ]),
      rankRef: eventRanking([
        { min: 1, max: 1, limit: 1000, reward: of(diamonds, 99) },
        { min: 2, max: 9, reward: of(diamonds, 13) },
      ]),
    },
  },
};

const rules = await rulesOf();
let now: number;
let client: TestClient;
let activityId: string;

beforeEach(() => {
  now = Date.UTC(2027, 0, 5, 4);
  client = enterAsNewRole({ rules: { ...rules, activities }, now: () => now });
  openActivity(client.world, 'newYear');
  // The first record is the right one because these rules contain no other activity.
  activityId = client.player.records.CmdActivitySimpleVO.all()[0].id;
});

const at = (jsonName: string, refId = 0) => ({ activityId, jsonName, refId });

/** Returns the numbers of all lit badges by table. */
function badges(): Record<string, number> {
  const records = client.player.records.CmdActivitySimpleVO.all();
  // Zero counts are dropped, so a table that is missing from an expected object must have no lit
  // badge.
  const lit = records.flatMap(({ redPoint }) => redPoint).filter(({ number }) => number);
  return Object.fromEntries(lit.map(({ jsonName, number }) => [jsonName, number]));
}

function buy(refId: number, goodsId: number): void {
  // `subId` names the pack and `goodsId` the product that is paid for. They are passed separately,
  // so a test can pair a pack with the wrong product.
  const extend = { rechargeType: 'Activity', id: activityId, subId: refId, jsonName: 'packRef' };
  const { world, player } = client;
  const id = world.change(() => placeOrder(player, { goodsId, linkId: '', extend }));
  world.change(() => payOrder(player, id));
}

it('sells packs within their limits, and lights badges for unclaimed rewards', () => {
  // No task is lit: the player has been here for one of the two days and has paid nothing.
  expect(badges()).toEqual({ packRef: 1, prizeRef: 1 });
  const taken = client.ask('CmdActivityRechargeTakeRewardReqMsg', at('packRef', 1));
  expect([taken.reward.tlCmdGoods, taken.info.buyInfo]).toMatchObject([
    of(gold, 10),
    [{ refId: 1, count: 1 }],
  ]);
  expect(() => client.ask('CmdActivityRechargeTakeRewardReqMsg', at('packRef', 1))).toThrow('已领取');
  expect(() => client.ask('CmdActivityRechargeTakeRewardReqMsg', at('packRef', 2))).toThrow('该礼包需要购买');
  expect(() => buy(2, pay30)).toThrow('商品错误');
  buy(2, pay6);
  expect(() => buy(2, pay6)).toThrow('已售罄');
  // The 60 paid reaches task 2, but neither the daily task nor the tier, which need 300.
  expect(badges()).toEqual({ taskRef: 1, prizeRef: 1 });
  now += day;
  client.ask('CmdHeartBeatReqMsg');
  // `taskRef` is 1 for another reason now: task 2 closed with day 1 and no longer counts, while
  // the second day completes task 1. The limit of the free pack is daily, so it is back too.
  expect(badges()).toEqual({ taskRef: 1, packRef: 1, prizeRef: 1 });
});

it('pays out a card day by day, and rewards the total payments', () => {
  buy(3, pay30);
  const takeDay = (day: number) =>
    client.ask('CmdActivityRechargeTakeDayRewardReqMsg', { ...at('packRef', 3), day }).reward.tlCmdGoods;
  expect(takeDay(1)).toMatchObject(of(gold, 1));
  // `takeDay` in `Packs` checks the order before the date. After day 1 the next number must be 2,
  // so 1 is refused as claimed; 2 passes that check, but only one day is due.
  expect(() => takeDay(1)).toThrow('奖励已领取');
  expect(() => takeDay(2)).toThrow('明日再来领取');
  expect(client.ask('CmdActivityRechargeAccumInfoReqMsg', at('tierRef')).info).toEqual({
    items: [],
    number: 300,
  });
  const { info, reward } = client.ask('CmdActivityRechargeAccumTakeRewardReqMsg', at('tierRef', 1));
  expect([info.items, reward.tlCmdGoods]).toMatchObject([[{ refId: 1 }], of(diamonds, 11)]);
  const ranking = client.ask('CmdActivityRechargeRankInfoReqMsg', {
    ...at('rankRef'),
    pageNum: 1,
    pageSize: 3,
  });
  // Rank 1 stays free, because nobody has paid its minimum.
  expect([ranking.myRank, ranking.myScore, ranking.rankInfos.length]).toEqual([2, 300, 1]);
});

it('sells shop items up to their limit', () => {
  const buyWares = (number: number) =>
    client.ask('CmdActivityShopPurchaseReqMsg', { ...at('wareRef'), shopRefId: 1, number }).shops;
  // A refused purchase uses up nothing: both pieces can still be bought afterwards, for 2 × 10 =
  // 20 diamonds.
  expect(() => buyWares(3)).toThrow('超过限购数量');
  const before = client.player.role.diamond;
  expect(buyWares(2)).toMatchObject({ soldNum: 2, sellOut: true });
  expect(client.player.role.diamond).toBe(before - 20);
  expect(() => buyWares(1)).toThrow('已售完');
});

it('the selected prize is won after the guaranteed number of draws, and only as often as it is available', () => {
  const { player, world } = client;
  const { info, wins, choose, draw } = lotteryHandlers('prizeRef');
  const asked = { activityId };
  expect(() => choose(player, { ...asked, likeRewardRefId: 1 })).toThrow('配置不存在');
  choose(player, { ...asked, likeRewardRefId: 2 });
  expect(draw(player, { ...asked, num: 2 }).reward.tlCmdGoods).toMatchObject([
    ...of(gold, 1),
    ...of(gold, 1),
  ]);
  expect(info(player, asked)).toMatchObject({ likeRewardRefId: 2, luckyPoint: 2 });
  const { diamond } = player.role;
  // These draws bring the total to 12, far past the 3 points of the guarantee, yet the prize comes
  // once because `availableTimes` is 1. The bundle of 10 costs 9 diamonds.
  const drawn = draw(player, { ...asked, num: 10 }).reward.tlCmdGoods ?? [];
  expect(drawn.filter(({ number }) => number === 1000)).toHaveLength(1);
  expect(player.role.diamond).toBe(diamond - 9);
  expect(wins(player, asked).likeInfo).toEqual([{ rewardRefId: 2, obtainNum: 1 }]);
  expect(() => choose(player, { ...asked, likeRewardRefId: 2 })).toThrow('心仪奖励获取已达上限');
  expect(() => world.change(() => draw(player, { ...asked, num: 0 }))).toThrow('数量错误');
});

it('mails unclaimed rewards when the task or the activity is over', () => {
  buy(3, pay30);
  now += day;
  // Reaches the daily task again while its reward of day 1 is unclaimed, so `update` keeps the
  // older 3 gold as expired before it stores the new timestamp.
  countAction(client.player, 'recharge', 300);
  client.ask('CmdHeartBeatReqMsg');
  const { task } = client.ask('CmdActivityTaskInfoReqMsg', at('taskRef'));
  // Task 1 is achieved (2) and waits for a claim. Task 2 is finished (3) without one, because its
  // day is over and `update` took the reward to mail it.
  expect(task).toMatchObject([
    { taskRefId: 1, status: 2, progress: 2 },
    { taskRefId: 2, status: 3 },
  ]);
  client.ask('CmdActivityTaskTakeRewardReqMsg', at('taskRef', 1));
  const sent = () =>
    mailsOf(client.player)
      .filter(({ title }) => title.startsWith('新春贺喜'))
      .map(({ goods }) => goods.map(({ refId, number }) => [refId, number]));
  expect(sent()).toEqual([[[diamonds, 7]]]);
  // The player returns after the first mail has expired.
  now += 40 * day;
  // The second request shows that the rewards are not mailed twice.
  for (let request = 0; request < 2; request++) client.ask('CmdHeartBeatReqMsg');
  // Gold is 3 for each day of the daily task plus 1 and 2 for the card's two days. Diamonds are 11
  // for the tier and 13 for rank 2; the 5 of task 1 were claimed above.
  expect(sent()).toEqual([
    [
      [gold, 3 + 3 + 1 + 2],
      [diamonds, 11 + 13],
    ],
  ]);
  expect(() => client.ask('CmdActivityTaskInfoReqMsg', at('taskRef'))).toThrow('活动已结束');
});
