/*
 * Tests the welfare center through a client's requests in a world with a movable clock. Each test
 * loads just the rules it needs, sets `now` relative to a server's opening or the end of a month,
 * and moves it between requests. Mails and badges are partly updated after a request, hence the
 * heartbeats before some checks.
 */
import { expect, it } from 'vitest';
import { WelfareCenterDailySignType } from '#app/enum/daily-sign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import { day, week } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { openingTime } from '#sandbox/core/servers';
import { getRow } from '#sandbox/core/tables';
import { TestClient, testWorld } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { badgeOf } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';

const signType = WelfareCenterDailySignType.signSummom;
const { commonVoucher, rareVoucher } = Item;

it('closes an exchange shop at the end of its period and sends unclaimed rewards of its tasks', async () => {
  // A provisional time: the opening can only be looked up once the world exists, and the world
  // needs a clock.
  let now = Date.UTC(2027, 0, 13, 4);
  const rules = await rulesOf('welfare-center', 'shop', 'mail');
  const client = new TestClient(testWorld({ rules, now: () => now })).enterAsNewRole('玄德');
  const { player } = client;
  // Day 28 begins period 4 of seven days. As 4 % 4 = 0, the first of the four kinds of tasks is
  // active again, the one whose ranking counts `CmdFastMainReqMsg`.
  now = openingTime(player.world, player.serverId) + 28 * day;
  const { exchangeShopType: type, proudGiftTaskType } = client.ask('CmdWelfareInfoReqMsg');
  const [{ shopRefId }] = client.ask('CmdShopListReqMsg', { type }).shops;
  const buy = () => client.ask('CmdShopPurchaseReqMsg', { type, shopRefId, number: 1 });
  player.gain({ refId: getRow('shopLabelRef', type, 'id').shopLabelRef, number: 100 });
  buy();
  countAction(player, 'CmdFastMainReqMsg', 3);
  expect(proudGiftTaskType).toBe(TaskShowType.BattleStage);
  // `countAction` isn't a request, so the heartbeat runs the steps after a request while the
  // period is still open.
  client.ask('CmdHeartBeatReqMsg');
  now += week;
  expect(buy).toThrow('本期兑换已结束');
  expect(client.ask('CmdShopListReqMsg', { type }).shops).toEqual([]);
  client.ask('CmdHeartBeatReqMsg');
  // The three actions also count for the ranking, which has a mail of its own. The title singles
  // out the one for tasks.
  const mails = mailsOf(player).filter(({ title }) => title === '豪礼任务：未领奖励');
  expect(mails).toHaveLength(1);
});

it('gives a thousand draws for signing in every day, from the second week of a server', async () => {
  let now = Date.UTC(2027, 0, 13, 4);
  const world = testWorld({ rules: await rulesOf('welfare-center'), now: () => now });
  const serverId = 2;
  // The first day with draws. The event starts at midnight of that day, so the hour of the opening
  // doesn't matter.
  now = openingTime(world, serverId) + week;
  const client = new TestClient(world).enterAsNewRole('玄德', { serverId });
  const drawsOwned = () => client.player.count(commonVoucher) + client.player.count(rareVoucher);
  const before = drawsOwned();
  for (let signed = 0; signed < 20; signed++) {
    const { tlRefId } = client.ask('CmdWelfareInfoReqMsg');
    expect(tlRefId).toEqual([eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG]);
    const { currRefId: refId } = client.ask('CmdMonthSigninInfoReqMsg', { signType });
    client.ask('CmdMonthSigninReqMsg', { type: 1, refId, signType });
    expect(() => client.ask('CmdMonthSigninReqMsg', { type: 1, refId, signType })).toThrow('今日已签到');
    // After the 20th step the clock is at day 27, when the event is over.
    now += day;
  }
  // That is 50 per sign-in on average. The chests were never claimed, so their goods are in the
  // mail below and not in this count.
  expect(drawsOwned() - before).toBe(1000);
  expect(client.ask('CmdWelfareInfoReqMsg').tlRefId).toEqual([]);
  const [mail] = mailsOf(client.player);
  expect([mail.title, mail.goods.length]).toEqual(['签到送千抽：未领奖励', 3]);
  expect(() => client.ask('CmdMonthSigninInfoReqMsg', { signType })).toThrow('活动已结束');
});

it('mails what is left of a month and of a paid day, even if the first request opens the new calendar', async () => {
  // Noon in UTC+8 with three days of January left: the sign-ins fall on the 29th, 30th and 31st,
  // and the last step leads to the 1st of February.
  let now = Date.parse('2027-01-29T12:00:00+08:00');
  const rules = await rulesOf('welfare-center', 'mail');
  const client = new TestClient(testWorld({ rules, now: () => now })).enterAsNewRole('玄德');
  const { signNormal } = WelfareCenterDailySignType;
  const calendar = () => client.ask('CmdMonthSigninInfoReqMsg', { signType: signNormal });
  const sign = () =>
    client.ask('CmdMonthSigninReqMsg', { type: 1, refId: calendar().currRefId, signType: signNormal });
  sign();
  now += day;
  sign();
  now += day;
  // Paying on the 31st unlocks that day's second gift, which the test leaves unclaimed.
  client.world.change(() => countAction(client.player, 'recharge', 60));
  const { reward } = sign();
  now += day;
  expect(calendar().signInRefIds).toEqual([]);
  // Three sign-ins reach exactly this chest.
  const { cumulativeReward } = getRow('monthSigninCumulativeRef', 3, 'cumulativeAttendance');
  const mails = mailsOf(client.player).slice(-2);
  // The second gift has the same goods as the first, so the reply to the third sign-in tells what
  // to expect. Its goods are cut down to two fields, since a mail needn't have the others.
  expect(mails.map(({ title, goods }) => [title, goods])).toMatchObject([
    ['每日签到：未领奖励', cumulativeReward],
    ['每日奖励：未领奖励', reward!.tlCmdGoods.map(({ refId, number }) => ({ refId, number }))],
  ]);
});

it("uses the monthly calendar for new players who don't have the button for draws yet", async () => {
  let now = Date.UTC(2027, 0, 13, 4);
  const rules = await rulesOf('welfare-center', 'events');
  const world = testWorld({ rules, now: () => now });
  const serverId = 2;
  // Day 9 is already within the event, which lasts from day 7 to day 27. Only the missing button
  // can therefore keep the monthly calendar in use.
  now = openingTime(world, serverId) + 9 * day;
  const client = new TestClient(world).enterAsNewRole('玄德', { serverId });
  // Returns whether the event is announced and whether its button is shown. The two must change
  // together.
  const answers = () => {
    const { tlRefId } = client.ask('CmdWelfareInfoReqMsg');
    const button = client.player.records.CmdDisplayVO.find(eCARD_FUNCTION_TYPE.QIAN_DAO_SONG_QIAN_CHONG);
    return [tlRefId.length > 0, !!button?.display];
  };
  expect(answers()).toEqual([false, false]);
  // Day 16 is still within the event, so the dates don't explain the change.
  now += week;
  client.ask('CmdHeartBeatReqMsg');
  expect(answers()).toEqual([true, true]);
});

it("lights the badge on an exchange shop's last day until the player opens the shop", async () => {
  let now = Date.UTC(2027, 0, 13, 4);
  const rules = await rulesOf('welfare-center', 'shop');
  const client = new TestClient(testWorld({ rules, now: () => now })).enterAsNewRole('玄德');
  const { player } = client;
  const isLit = () => {
    client.ask('CmdHeartBeatReqMsg');
    return badgeOf(player, CmdRedPointType.exchange_welfare, 0).number > 0;
  };
  // The shop's period covers days 28 to 34, so this is the day before its last.
  now = openingTime(player.world, player.serverId) + 33 * day;
  const { exchangeShopType: type } = client.ask('CmdWelfareInfoReqMsg');
  // A single coin suffices, because the badge needs just one affordable item.
  player.gain({ refId: getRow('shopLabelRef', type, 'id').shopLabelRef, number: 1 });
  const before = isLit();
  now += day;
  const onLastDay = isLit();
  // Asking for the list counts as opening the shop, which puts the badge out for the day.
  client.ask('CmdShopListReqMsg', { type });
  expect([before, onLastDay, isLit()]).toEqual([false, true, false]);
});
