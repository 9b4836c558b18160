/*
 * Plays the summon feature through client requests, as a new role in each test and with a clock
 * that the tests move by days. The first two tests cover free draws and payment in ordinary pools.
 * The others follow the queues of the thousand draws: drawing, saving, claiming, and the mail for
 * what is left at the end of a period.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { crazyThousandPoolId, SUMMON_TYPE_NORMAL, SUMMON_TYPE_SUPER } from '#app/enum/summon';
import { CmdRedPointType } from '#app/generated/enums';
import { day } from '#sandbox/core/durations';
import type { Rules } from '#sandbox/core/rules';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';

const [best, common, thousand] = [SUMMON_TYPE_SUPER, SUMMON_TYPE_NORMAL, crazyThousandPoolId];

let rules: Rules;
let client: TestClient;
/**
 * Not reset between tests, so each new role starts at the time that the previous test reached.
 */
let now = 1_800_000_000_000;

beforeAll(async () => {
  rules = await rulesOf('summon');
});

beforeEach(() => {
  // The clock is passed as a function, so that later changes of `now` reach the running client.
  client = enterAsNewRole({ rules, now: () => now });
});

const drawTen = (poolRefId: number, index?: number) =>
  client.ask('CmdSummonTenTimesReqMsg', { poolRefId, index });
const keep = (index: number) => client.ask('CmdSummonCrazyThousandSaveReqMsg', { index });
const take = (...index: number[]) => client.ask('CmdSummonCrazyThousandTakeReqMsg', { index });
const thousandInfo = () => client.ask('CmdSummonCrazyThousandInfoReqMsg');

it('Free draws are counted and available again the next day', () => {
  const used = () => client.ask('CmdSummonInfoReqMsg').info.map(({ freeSummonTimes }) => freeSummonTimes);
  const drawOnce = (poolRefId: number) => client.ask('CmdSummonOnceReqMsg', { poolRefId });
  // The third draw from the common pool exceeds its two free ones and costs a voucher, which
  // leaves 9. The rare vouchers stay at 10.
  for (const pool of [best, common, common, common]) drawOnce(pool);
  expect([
    used().slice(0, 2),
    client.player.count(Item.commonVoucher),
    client.player.count(Item.rareVoucher),
  ]).toEqual([[1, 2], 9, 10]);
  now += day;
  expect(used().slice(0, 2)).toEqual([0, 0]);
});

it("Nothing is paid if there is no room for the heroes or the diamonds don't suffice", () => {
  const { player } = client;
  // Leaves room for 9 heroes, one too few for ten draws.
  player.role.maxMonsterCount = player.records.CmdMonsterVO.size + 9;
  expect(() => drawTen(best)).toThrow('武将格子不足');
  player.role.maxMonsterCount = 100;
  // Uses up the ten rare vouchers, which shows that the refused draw before it kept them. The next
  // ten would have to be paid entirely in diamonds.
  drawTen(best);
  expect(() => drawTen(best)).toThrow('元宝不足');
  expect([player.count(Item.rareVoucher), player.count(Currency.diamonds)]).toEqual([0, 2000]);
});

it("A saved queue can't be drawn again, and after claiming, draws continue in the next period", () => {
  expect(() => keep(1)).toThrow('没有可选定的武将');
  drawTen(thousand, 1);
  // Drawing again before saving replaces the first result: the saved group has to match this
  // second draw.
  const { item } = drawTen(thousand, 1);
  keep(1);
  expect(thousandInfo().group[0].tlCmdGoods.map(({ refId }) => refId)).toEqual(
    item.map(({ itemRefId }) => itemRefId),
  );
  expect(() => drawTen(thousand, 1)).toThrow('该队列已选定武将');
  expect(() => take(2)).toThrow('奖励为空');
  // Two different queues are too many in this period, whereas repeating the same one is accepted
  // below.
  expect(() => take(1, 1, 2)).toThrow('请选择1组奖励');
  // A queue that is listed twice is claimed once.
  expect(take(1, 1).reward!.tlCmdGoods).toHaveLength(10);
  expect(() => take(1)).toThrow('已领取');
  expect(() => drawTen(thousand, 2)).toThrow('该队列不可抽取');

  now += day;
  expect(thousandInfo()).toMatchObject({ round: 2, times: 1000, takeIndex: [] });
  // Seven days after the first draw the event is over, and even asking for its info is refused.
  now += 6 * day;
  expect(() => thousandInfo()).toThrow('活动已结束');
});

it("Saved heroes that weren't claimed arrive by mail at the end of the period: the best queue", () => {
  for (const queue of [1, 2]) {
    drawTen(thousand, queue);
    keep(queue);
  }
  // Heroes above three initial stars, separately for each queue, to compare with the mail.
  const strong = thousandInfo()
    .group.map(({ tlCmdGoods }) =>
      tlCmdGoods.filter(({ refId }) => getRow('monsterRef', refId).initialStar > 3),
    )
    .map(heroes => heroes.map(({ refId }) => refId));
  now += day;
  thousandInfo();
  const [mail, ...others] = mailsOf(client.player).filter(({ title }) => title.includes('千抽'));
  // Goods in the mail can be stacked, so an entry with number 2 is expanded to two ids before
  // comparing.
  const heroes = mail.goods.flatMap(({ refId, number }) =>
    refId > 800_000 ? Array(number).fill(refId) : [],
  );
  // Either queue may be the better one, and the order within the mail doesn't matter.
  expect(strong.map(queue => queue.toSorted())).toContainEqual(heroes.toSorted());
  // Another day passes to show that the heroes aren't sent a second time.
  now += day;
  thousandInfo();
  expect([others, mailsOf(client.player).length]).toEqual([[], 1]);
});

it('A draw that is unsaved at the end of the period arrives by mail, too', () => {
  drawTen(thousand, 1);
  now += day;
  thousandInfo();
  expect(mailsOf(client.player).map(({ title }) => title)).toEqual([expect.stringContaining('千抽')]);
});

it('Draws for one queue are refused when the rest is needed for the second one', () => {
  const badge = () =>
    client.player.records.CmdRedPointVO.find(CmdRedPointType.summon_crazy_thousand, 0)?.number;
  thousandInfo();
  now += day;
  // 99 requests use 990 of the 1000 draws. The last ten are reserved for the second queue, so the
  // next request for queue 1 fails.
  for (let draws = 0; draws < 99; draws++) drawTen(thousand, 1);
  expect(() => drawTen(thousand, 1)).toThrow('剩余次数须留给其他队列');
  keep(1);
  drawTen(thousand, 2);
  keep(2);
  expect(badge()).toBe(1);
  take(1, 2);
  expect(badge()).toBe(0);
});
