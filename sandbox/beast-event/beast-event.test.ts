/*
 * Plays through a beast event as a client would: the dice board with its battles, the treasure
 * cave, the spirit boxes and the array of tasks. Each test enters as a new role with an event of
 * 90 days and enough goods to pay for everything. Time moves only when a test changes `now`, which
 * is how dice are restored and the event ends. Two tests build small tables of their own to check
 * movement and weights without the limits of the real ones.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Currency } from '#app/enum/goods';
import { CmdMagicCubeStatus, CmdRedPointType, TaskState } from '#app/generated/enums';
import { endStageBattle } from '#sandbox/battle/stage-battles';
import { day, hour } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { EventContext } from '#sandbox/events/event-table';
import { openActivity } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { mailsOf } from '#sandbox/mail/mails';
import { badgeOf } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';
import { trainHeroes } from '#test/net/strengthen';
import { DiceBoard } from './dice-board';
import { TreasureCave } from './treasure-cave';

const { diamonds } = Currency;
const [jade, compass] = [202600, 202601];
const [common, golden] = [1, 2];
const firstStage = 52_000_001;
const boss = 52_000_006;
const mountains = [5, 10, 24, 28, 32];

const rules = await rulesOf('qilin-appear', 'loot');
let now: number;
let client: TestClient;

beforeEach(() => {
  now = Date.UTC(2027, 0, 5, 4);
  // The clock is passed as a function, so changing `now` later in a test also moves the time of
  // the world.
  client = enterAsNewRole({ rules, now: () => now });
  openActivity(client.world, 'qilinAppear', 90);
  client.player.gain([
    { refId: jade, number: 1000 },
    { refId: compass, number: 100 },
    { refId: diamonds, number: 100_000 },
  ]);
});

const board = () => client.ask('CmdKyLinTanSuoInfoReqMsg');
const roll = (diceType: number, number = 0) => client.ask('CmdKyLinUseDiceReqMsg', { diceType, number });

it('common dice are restored one by one, golden dice are sold at rising prices', () => {
  for (let die = 0; die < 10; die++) roll(common);
  expect(() => roll(common)).toThrow('骰子数量不足');
  // The countdown is a point in time in milliseconds, at which the first of the ten dice returns.
  expect(board()).toMatchObject({ ordinaryDice: 0, restoreCountdown: now + 2 * hour });
  now += 5 * hour;
  // One die returns every two hours, so five hours restore two.
  expect(board().ordinaryDice).toBe(2);

  const { position } = board();
  // The number is checked before the die is taken, so the only golden die is still there for the
  // next roll.
  expect(() => roll(golden, 7)).toThrow('请选择点数');
  expect(roll(golden, 6).number).toBe(6);
  // Positions start at 1. From position 30, a six leads to (30 + 5) % 33 + 1 = 3.
  expect(board().position).toBe(((position + 5) % 33) + 1);
  expect(() => roll(golden, 6)).toThrow('骰子数量不足');
  const before = client.player.role.diamond;
  for (let die = 0; die < 5; die++) client.ask('CmdKyLinBuySpecialDiceReqMsg');
  // This is the sum of all five prices. A sixth purchase finds no price and is refused.
  expect(before - client.player.role.diamond).toBe(610);
  expect(() => client.ask('CmdKyLinBuySpecialDiceReqMsg')).toThrow('购买次数已达上限');
});

it('the dice reach every field of the board', () => {
  const { player, world } = client;
  // Fields without stages and rewards leave only the movement to test.
  const fields = Array.from({ length: 33 }, (_, index) => ({ refId: index + 1, stageRefId: 0, reward: [] }));
  const free = { refId: diamonds, number: 0 };
  const dice = new DiceBoard(fields, { boss, goldDice: Array(1000).fill(free) });
  const context = new EventContext(player, runOfType(world, 'qilinAppear')!, 'dice');
  const visited = new Set<number>();
  for (let round = 0; round < 1000; round++) {
    const { position } = dice.info(context);
    // Golden and common dice take turns. Each round first supplies the die that it uses, by a free
    // purchase or by two hours of waiting, so neither kind runs out.
    if (round % 2) dice.buyGoldDie(context);
    else now += 2 * hour;
    // Common dice ignore the last argument. Golden ones are rolled in odd rounds only and
    // therefore get 2, 4 or 6.
    const { number } = dice.roll(context, round % 2 ? golden : common, (round % 6) + 1);
    expect(dice.info(context).position).toBe(((position - 1 + number) % 33) + 1);
    visited.add(dice.info(context).position);
  }
  expect(visited.size).toBe(33);
});

it('players can only fight at a mountain where they stand, and in the holy land after all mountains', () => {
  const { player } = client;
  player.role.level = 120;
  trainHeroes(player, { level: 240, star: 13 });
  const fight = (stageRefId: number) => {
    const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
    // The request only returns the report, so the battle has to be ended here before the victory
    // counts.
    client.world.change(() => endStageBattle(player, stageRefId, report!.battleId));
  };
  // The player still stands on field 1, which isn't a mountain.
  expect(() => fight(firstStage)).toThrow('需停在山脚方可挑战');
  expect(() => fight(boss)).toThrow('五岳皆胜后圣地开启');
  // The order of the mountains matches the stage ids: field 5 has the first stage and field 32 the
  // fifth, just before the boss.
  for (const [index, mountain] of mountains.entries()) {
    while (board().position !== mountain) {
      // Number of steps ahead on the circle, for example (5 - 30 + 33) % 33 = 8 from field 30 to
      // field 5.
      const way = (mountain - board().position + 33) % 33;
      now += 2 * hour;
      // A common die can't pass or reach a mountain that is more than six steps away. The last
      // steps need one golden die for each mountain, so the initial die and four purchases are
      // enough.
      if (way > 6) roll(common);
      else if (board().specialDice) roll(golden, way);
      else client.ask('CmdKyLinBuySpecialDiceReqMsg');
    }
    fight(firstStage + index);
    // A beaten guard can't be fought again until the next roll, even if that player stays on the
    // field.
    expect(() => fight(firstStage + index)).toThrow('守将已败退');
  }
  // The holy land isn't bound to a field, so the player can fight from the last mountain.
  fight(boss);
  expect(board().winStageRefIds).toHaveLength(6);
  expect(() => fight(boss)).toThrow('圣地已通关');
});

describe('the cave', () => {
  const cave = () => client.ask('CmdKyLinTanBaoInfoReqMsg');
  const draw = () => client.ask('CmdKyLinLotteryReqMsg');
  const wish = (refId: number) => client.ask('CmdKyLinSelectLikeReqMsg', { refId });

  it('gives each treasure once, including the selected one', () => {
    expect(() => wish(1)).toThrow('配置不存在');
    wish(21);
    // A new choice replaces the old one while that hasn't been drawn. Treasure 21 disappears from
    // the list, since only the chosen one of its type is shown.
    expect(wish(22).groupList.filter(({ isLike }) => isLike)).toEqual([
      { refId: 22, isLike: true, isGet: false },
    ]);
    const drawn = cave().groupList.map(() => draw().reward!.tlCmdGoods);
    expect(drawn).toHaveLength(21);
    expect(cave()).toMatchObject({ allLotteryNumber: 21, resettingNumber: 0 });
    expect(cave().groupList.every(({ isGet }) => isGet)).toBe(true);
    expect(() => draw()).toThrow('奖励已全部取出');
    // The refused draw above costs nothing, because the cave checks for treasures before it takes
    // the payment.
    expect(client.player.count(compass)).toBe(100 - 21);
    // The badge ignores leftover compasses while the cave is empty.
    expect(badgeOf(client.player, CmdRedPointType.ky_lin, 3).number).toBe(0);
    expect(() => wish(23)).toThrow('如需更改请重置奖励');
    // One of two possible grants is used up. This count survives refills, unlike the list of drawn
    // treasures.
    expect(cave().likeList.find(({ refId }) => refId === 22)!.number).toBe(1);
  });

  it('can be refilled four times, at rising prices', () => {
    const before = client.player.role.diamond;
    // Total costs after each refill: the first is free, and the next ones cost 200, 300 and 400.
    for (const spent of [0, 200, 500, 900]) {
      client.ask('CmdKyLinResettingReqMsg');
      expect(before - client.player.role.diamond).toBe(spent);
    }
    expect(() => client.ask('CmdKyLinResettingReqMsg')).toThrow('重置次数已达上限');
  });

  it('draws treasures according to their weights', () => {
    const prize = (refId: number, weight: number) => ({ refId, type: 1, reward: [], weight });
    const free = { refId: diamonds, number: 0 };
    const refills = Array(1000).fill(free);
    const small = new TreasureCave([prize(1, 1), prize(2, 4)], { cost: free, refills, dayLimit: 1000 });
    const { player, world } = client;
    const context = new EventContext(player, runOfType(world, 'qilinAppear')!, 'small');
    // Refilling after each draw makes every draw the first of a full cave, so the weights stay 1
    // to 4.
    const first = refills.map(() => {
      small.draw(context);
      const { refId } = small.treasures(context).find(({ isGet }) => isGet)!;
      small.refill(context);
      return refId;
    });
    const share = first.filter(refId => refId === 1).length / first.length;
    // The expected share is 1 / (1 + 4) = 0.2. With 1000 draws its standard deviation is about
    // 0.013, so the bounds leave room for chance.
    expect(share).toBeGreaterThan(0.17);
    expect(share).toBeLessThan(0.23);
  });
});

it('spirit boxes unlock the illusion, and unclaimed ones are mailed', () => {
  const { player } = client;
  const spirit = () => client.ask('CmdKyLinZhenLingInfoReqMsg');
  const take = (refId: number) => client.ask('CmdKyLinBoxRewardReqMsg', { refId, type: 1 });
  for (let step = 0; step < 5; step++) client.ask('CmdKyLinZhenLingActivationReqMsg');
  expect(spirit()).toMatchObject({
    number: 5,
    accumulate: [{ id: 1, state: 2 }, { id: 2, state: 1 }, {}, {}],
  });
  take(1);
  expect(() => take(1)).toThrow('奖励已领取');
  expect(() => take(2)).toThrow('任务未达成');

  // Raises the count from 5 to 50 without paying, which reaches the last box.
  countAction(player, 'CmdKyLinZhenLingActivationReqMsg', 45);
  // The illusion is unlocked after a request, so any request will do.
  client.ask('CmdHeartBeatReqMsg');
  expect(player.records.CmdMagicCubeIllusionVO.get(1100107).status).toBe(CmdMagicCubeStatus.activated);
  now += 90 * day;
  client.ask('CmdHeartBeatReqMsg');
  const mails = mailsOf(player).filter(({ title }) => title.startsWith('烈焰麒麟'));
  expect(mails).toHaveLength(1);
  // The first box was claimed above, so the mail holds the goods of the other three.
  expect(mails[0].goods).toHaveLength(2 + 2 + 3);
  expect(() => spirit()).toThrow('活动已结束');
});

it('actions complete lines of the array', () => {
  const { player } = client;
  countAction(player, 'day', 3);
  countAction(player, 'CmdSummonTenTimesReqMsg', 3);
  countAction(player, 'CmdTreasureStartReqMsg', 10);
  const { number, additional, taskVO } = client.ask('CmdKyLinZhiZhenInfoReqMsg');
  const done = taskVO.filter(({ status }) => status === TaskState.TaskState_Achieved);
  expect([number, done.length]).toEqual([3, 3]);
  // The three completed tasks are at places 1, 4 and 7 of the array. They fill its first column,
  // which is the fourth line after the three rows.
  expect(additional.map(({ state }) => state)).toEqual([1, 1, 1, 2, 1, 1]);
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 41_001, taskType: 41 });
  // The line stays complete after a task's own reward is claimed, since lines count progress and
  // not claims.
  client.ask('CmdKyLinBoxRewardReqMsg', { refId: 4, type: 2 });
  expect(client.ask('CmdKyLinZhiZhenInfoReqMsg').additional[3].state).toBe(3);
});
