/*
 * Exercises idle income, quick fights, tasks, online rewards and the campaign by sending requests
 * as a client and checking the replies and the player's records. Each test starts with a new role
 * and a clock held in `now`, which moves only when a test changes it, so elapsed times are exact.
 * Most progress is set directly in the records, while the final test earns it in battles. Refusals
 * arrive as thrown messages, which the tests match.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import { day, hour, minute, second, secondsPerHour } from '#sandbox/core/durations';
import { getRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';

const { TaskState_Accepted, TaskState_Achieved, TaskState_Finished } = TaskState;
const income = 2;

/**
 * Time in milliseconds. The client reads it through a closure, so an assignment takes effect at
 * the next request.
 */
let now: number;
let client: TestClient;

beforeEach(() => {
  // Nine in the morning leaves fifteen hours until midnight, so a test can pass an hour or more
  // and still be within the same day.
  now = new Date(2027, 0, 4, 9).getTime();
  client = enterAsNewRole({ now: () => now, log: () => {} });
});

function pass(time: number): void {
  now += time;
}

/**
 * Sets the highest stage won without a battle. `battleStageId`, the stage to fight next, keeps its
 * old value.
 */
function win(stageRefId: number): void {
  client.player.records.CmdMainStageVO.get().currentStageId = stageRefId;
}

/**
 * The heartbeat comes first because the badge is read from the records after a request has been
 * handled. The result is `undefined` if there is no record for the type.
 */
const badge = (type: CmdRedPointType, subType = 0) => {
  client.ask('CmdHeartBeatReqMsg');
  return client.player.records.CmdRedPointVO.find(type, subType)?.number;
};

describe('idle income', () => {
  it('depends on the highest stage won and stops after twelve hours', () => {
    pass(hour);
    expect(() => client.ask('CmdMainTakeRewardReqMsg')).toThrow('暂无可领取的收益');
    win(10010101);
    const { time, items } = client.ask('CmdMainRewardInfoReqMsg');
    // One hour is already pending, so 21 hours have passed in all, yet the next reply must report
    // 12 × 3600 = 43,200 seconds.
    pass(20 * hour);
    const later = client.ask('CmdMainRewardInfoReqMsg');
    expect([time, later.time]).toEqual([secondsPerHour, 12 * secondsPerHour]);
    expect(later.items!.tlCmdGoods[0].number).toBe(12 * Number(items!.tlCmdGoods[0].number));

    const before = client.player.role.gold;
    // The clock is in milliseconds, the reply in seconds. Claiming restarts the count at the
    // present moment, so the nine hours above the limit are lost and the next query reports 0.
    expect(client.ask('CmdMainTakeRewardReqMsg').startTimestamp).toBe(now / 1000);
    expect(client.player.role.gold - before).toBe(later.items!.tlCmdGoods[0].number);
    expect(client.ask('CmdMainRewardInfoReqMsg').time).toBe(0);

    // Only one more point fits below 100. Twelve hours of income must therefore stop there, and
    // the reply must name the 1 point received, not the full amount.
    client.player.role.informationPoints = 99;
    pass(12 * hour);
    const told = client.ask('CmdMainTakeRewardReqMsg').items!.tlCmdGoods;
    expect(client.player.role.informationPoints, 'he can hold no more').toBe(100);
    expect(told.find(({ refId }) => refId === Currency.intelligence)?.number).toBe(1);
  });

  it('is the same if the player collects it more often', () => {
    win(10010101);
    const { role } = client.player;
    // Splits the same two hours into equal parts: one claim after 120 minutes, or three claims 40
    // minutes apart. If a claim dropped an unfinished fraction of a point, three claims could
    // yield less than one.
    const earn = (times: number) => {
      const before = role.informationPoints;
      for (let left = times; left > 0; left--) {
        pass((2 * hour) / times);
        client.ask('CmdMainTakeRewardReqMsg');
      }
      return role.informationPoints - before;
    };
    const atOnce = earn(1);
    // The first check keeps the comparison meaningful, since two runs that earn nothing would be
    // equal as well.
    expect([atOnce > 0, earn(3)]).toEqual([true, atOnce]);
  });

  it('shows a notice when the player returns after hours', () => {
    win(10010101);
    const notice = () => client.player.records.CmdTipsVO.find(income);
    client.ask('CmdPlayerDataReqMsg');
    expect(notice()).toBeUndefined();
    pass(3 * hour);
    client.ask('CmdPlayerDataReqMsg');
    expect(notice()).toBeDefined();
  });

  it('gives two hours at once with a quick fight, which is free once a day', () => {
    expect(badge(CmdRedPointType.mainstage_fast) ?? 0).toBe(0);
    expect(() => client.ask('CmdFastMainReqMsg')).toThrow('通关第1关后可快速作战');
    win(10010101);
    expect(badge(CmdRedPointType.mainstage_fast)).toBe(1);
    // The price is measured as the drop in diamonds, so diamonds among the rewards of a fight
    // would distort it.
    const paid = [1, 2, 3].map(() => {
      const before = client.player.count(Currency.diamonds);
      client.ask('CmdFastMainReqMsg');
      return before - client.player.count(Currency.diamonds);
    });
    expect(paid).toEqual([0, 50, 75]);
    expect(() => client.ask('CmdFastMainReqMsg')).toThrow('今日快速作战次数已用完');
    const { worldLevelFastMainCount: given } = client.ask('CmdMainWorldInfoReqMsg');
    const { worldLevelFastMainBuyCount: bought } = client.ask('CmdMainWorldLevelBuyCountReqMsg');
    expect([given > 0, bought]).toEqual([true, 1]);
    // Quick fights from the world level are counted apart: after one was bought, the daily counts
    // still show one free and two paid fights.
    expect(client.ask('CmdMainInfoReqMsg')).toMatchObject({ freeFastMainCount: 1, costFastMainCount: 2 });
    pass(day);
    expect(badge(CmdRedPointType.mainstage_fast)).toBe(1);
  });

  it.each(['CmdFastMainReqMsg', 'CmdMainWorldLevelBuyCountReqMsg'] as const)(
    'a level-up by %s reduces the quick fights from the world level at once',
    request => {
      win(10010101);
      const { role } = client.player;
      // Six levels below the world level and one point of experience short of the next level, any
      // gain causes a level-up. The gap then shrinks to five, and the reply to that same request
      // must already show 1 instead of 2.
      role.level = client.ask('CmdMainWorldInfoReqMsg').worldLevel - 6;
      role.levelExp = getRow('playerLevelRef', role.level, 'playerLevelRefId').experience - 1;
      expect(client.ask('CmdMainWorldInfoReqMsg').worldLevelFastMainCount).toBe(2);
      expect(client.ask(request).worldLevelFastMainCount).toBe(1);
    },
  );
});

it('continues the campaign when new stages were added after the last one was won', () => {
  const progress = () => client.player.records.CmdMainStageVO.get();
  // The stage to fight equals the last one won and has a pass time, as if nothing came after it.
  // Loading the player's data must move on to the next stage and clear the pass time.
  Object.assign(progress(), { currentStageId: 10011210, battleStageId: 10011210, passTime: 1 });
  client.ask('CmdPlayerDataReqMsg');
  expect(progress()).toMatchObject({ battleStageId: 10011301, passTime: 0 });

  // At the last row of the table there is nothing to move on to, so the same state must stay
  // unchanged.
  const last = rows('stageRef_1').rows.at(-1)!.stageRefId;
  Object.assign(progress(), { currentStageId: last, battleStageId: last, passTime: 1 });
  client.ask('CmdPlayerDataReqMsg');
  expect(progress()).toMatchObject({ battleStageId: last, passTime: 1 });
});

it('rewards stages, chapters and stars once', () => {
  const states = (list: TaskShowType) =>
    client.ask('CmdTaskListReqMsg', { type: [list] }).task.map(({ status }) => status);
  win(10010107);
  expect(states(TaskShowType.Main).slice(0, 2)).toEqual([TaskState_Achieved, TaskState_Accepted]);
  // The progress of a stage task is the ID of the highest stage won, not a count of victories.
  expect(client.ask('CmdTaskListReqMsg', { type: [TaskShowType.Main] }).task[1].progress).toBe(10010107);
  expect(states(TaskShowType.Chapter)[0]).toBe(TaskState_Accepted);
  win(10010110);
  expect(badge(CmdRedPointType.task, TaskShowType.Chapter)).toBe(1);

  const heroes = client.player.records.CmdMonsterVO.size;
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 10_001 });
  expect(() => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 10_001 })).toThrow('任务未达成');
  // A task ID of 0 with a type claims achieved tasks of that list together. With the single claim
  // before it, this brings three new heroes.
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 0, taskType: TaskShowType.Main });
  expect(client.player.records.CmdMonsterVO.size).toBe(heroes + 3);
  expect(states(TaskShowType.Main).slice(0, 3)).toEqual([
    TaskState_Finished,
    TaskState_Finished,
    TaskState_Accepted,
  ]);

  // Claiming a special reward shows the next one.
  const special = () => client.ask('CmdMainInfoReqMsg').mainStageCompleteTask!;
  expect(special()).toMatchObject({ status: TaskState_Achieved, progress: 1 });
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: special().taskRefId });
  expect(special()).toMatchObject({ status: TaskState_Accepted, progress: 1 });
});

it('counts online time and rewards it once', () => {
  const online = () => client.ask('CmdOnlineRewardInfoReqMsg');
  // Five heartbeats, each a minute after the last request, give 5 × 60 = 300 seconds. The hour
  // that follows has no heartbeats and must not count, even once the next request arrives.
  for (let times = 0; times < 5; times++) {
    pass(minute);
    client.ask('CmdHeartBeatReqMsg');
  }
  pass(hour);
  expect(online().onlineTimeToday).toBe(300);
  expect(badge(CmdRedPointType.mainstage_online)).toBe(2);
  client.ask('CmdOnlineRewardTakeReqMsg', { refId: [1, 2] });
  expect(() => client.ask('CmdOnlineRewardTakeReqMsg', { refId: [2] })).toThrow('奖励已领取');
  expect(() => client.ask('CmdOnlineRewardTakeReqMsg', { refId: [3] })).toThrow('在线时间不足');
  pass(day);
  expect(online()).toMatchObject({ onlineTimeToday: 0, cmdOnlineInfo: { receivedId: [] } });

  // Places the clock ten seconds before midnight. Of the 30 seconds that follow, 10 belong to the
  // old day and 20 to the new one.
  now = client.player.world.today + day - 10 * second;
  client.ask('CmdHeartBeatReqMsg');
  pass(30 * second);
  expect(online().onlineTimeToday, 'counts from midnight for players who stay online').toBe(20);
});

/** Fights until the team loses, then levels up its heroes, again and again. */
it('lets a player finish two chapters within a day', () => {
  const { player } = client;
  const progress = () => player.records.CmdMainStageVO.get();
  // Turns a refusal into `false`, so that upgrades can simply be tried without working out their
  // costs first.
  const isPossible = (request: () => unknown) => {
    try {
      request();
      return true;
    } catch {
      return false;
    }
  };
  // Raises each hero of the team by one level per round and repeats while at least one request
  // succeeds. This spreads the goods over the team instead of spending them on the first hero.
  const grow = () => {
    const team = player.records.CmdFormationVO.get(FormationType.main).monsters.map(
      ({ monsterUniqueId }) => monsterUniqueId,
    );
    const raised = team.filter(monsterUniqueId =>
      isPossible(() => client.ask('CmdMonsterLevelUpReqMsg', { monsterUniqueId, level: 1 })),
    );
    if (raised.length) grow();
  };
  let defeats = 0;
  // Only defeats take time, four hours each, so the loop ends after six of them at the latest.
  // After a victory, `battleStageId` is read again to find the next stage.
  for (let hours = 0; hours < 24 && progress().currentStageId < 10010210; ) {
    const { battleStageId: stageRefId } = progress();
    const { battleId, winPlayerId } = client.ask('CmdStartBattleReqMsg', { stageRefId }).report!;
    client.ask('CmdBattleEndReqMsg', { stageRefId, battleId });
    if (winPlayerId === player.id) continue;
    defeats++;
    hours += 4;
    pass(4 * hour);
    client.ask('CmdMainTakeRewardReqMsg');
    grow();
  }
  expect(progress().currentStageId).toBe(10010210);
  expect(defeats, 'some stage is too strong at first').toBeGreaterThan(0);
});
