/*
 * Runs the task features through a test client whose clock the tests set themselves. Progress
 * comes from actions recorded with `does`, from real requests or from changes to the player's
 * data, and the answers, badges and notices are then checked. Each test starts with a new role, so
 * counts and claims don't carry over.
 */
import { beforeEach, expect, it } from 'vitest';
import { Item } from '#app/enum/goods';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType, TaskState } from '#app/generated/enums';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { decode } from '#sandbox/core/wire';
import { actionsSince, countAction } from './actions';

const { TaskState_UnAccepted, TaskState_Accepted, TaskState_Achieved, TaskState_Finished } = TaskState;
const { Daily, Achievement } = TaskShowType;
/** Ids of daily tasks: collecting idle income twice, and fighting three times. */
const [income, battles] = [2001, 2003];

let client: TestClient;
let now: number;

beforeEach(() => {
  // Noon at UTC+8, 12 hours before the daily tasks restart at 16:00 UTC. Months count from 0.
  now = Date.UTC(2026, 4, 6, 4);
  // The client gets a function instead of a value, so that changing `now` later moves its clock.
  client = enterAsNewRole({ now: () => now });
});

const list = (type: TaskShowType) => client.ask('CmdTaskListReqMsg', { type: [type] });
const task = (type: TaskShowType, id: number) => list(type).task.find(({ taskRefId }) => taskRefId === id);
const badge = (kind: CmdRedPointType, subType: number) =>
  client.player.records.CmdRedPointVO.find(kind, subType)?.number;

/**
 * Records the action directly, without the battle or request that would otherwise cause it.
 */
const does = (action: string, times: number) =>
  client.world.change(() => countAction(client.player, action, times));

it("counts a player's actions of a day and restarts on the next day", () => {
  does('battle 1', 2);
  expect(task(Daily, battles)).toMatchObject({ progress: 2, status: TaskState_Accepted });
  expect(() => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: battles })).toThrow('任务未达成');
  // Makes 7 battles in all, but the progress shown is capped at the target of 3.
  does('battle 1', 5);
  expect(task(Daily, battles)).toMatchObject({ progress: 3, status: TaskState_Achieved });
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: battles });
  expect(task(Daily, battles)).toMatchObject({ status: TaskState_Finished });
  // The claimed task is worth 20 points. `endTime` is in seconds, hence the division.
  expect(list(Daily)).toMatchObject({ activePoints: 20, endTime: Date.UTC(2026, 4, 6, 16) / 1000 });

  // The battles and the claim now lie before the start of the new cycle, so the task is open again
  // and its points are gone.
  now += day;
  expect(task(Daily, battles)).toMatchObject({ progress: 0, status: TaskState_Accepted });
  expect(list(Daily).activePoints).toBe(0);
});

it('victories of an offline player count, but not as a login', () => {
  const days = () => actionsSince(client.player, 'day', 0);
  now += day;
  // Recorded without a request, as for a player who is away, so the new day isn't counted until
  // the request below.
  does('cities taken', 1);
  expect(days()).toBe(1);
  client.ask('CmdPlayerDataReqMsg');
  expect(days()).toBe(2);
});

it('counts requests automatically, except refused ones', () => {
  expect(() => client.ask('CmdMainTakeRewardReqMsg')).toThrow();
  expect(task(Daily, income)?.progress).toBe(0);
  client.ask('CmdMainInfoReqMsg');
  does('CmdMainTakeRewardReqMsg', 1);
  expect(task(Daily, income)?.progress).toBe(1);
});

it('shows tasks for duels only if there are duels', async () => {
  const arena = 2010;
  // `battles` returns `undefined` while none of the task's kinds is in the rules, and the list
  // then leaves the task out.
  expect(task(Daily, arena)).toBeUndefined();
  client = enterAsNewRole({ rules: await rulesOf('task', 'arena') });
  does('battle 16', 2);
  expect(task(Daily, arena)?.progress).toBe(2);
});

it('opens chests for daily points, once a day', () => {
  const chest = (rewardRefId: number) => client.ask('CmdTaskActiveRewardReqMsg', { rewardRefId });
  does('battle 1', 3);
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: battles });
  // The 20 points of the first task are too few. The second one adds 15, and 35 are enough.
  expect(() => chest(1)).toThrow('活跃度不足');
  does('CmdMainTakeRewardReqMsg', 2);
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: income });
  // Both completed tasks are claimed by now, so what the badge counts is the chest.
  expect(badge(CmdRedPointType.task, Daily)).toBe(1);
  expect(chest(1).receivedActiveReward).toEqual([1]);
  expect(() => chest(1)).toThrow('奖励已领取');
  expect(badge(CmdRedPointType.task, Daily)).toBe(0);
});

it('claims all daily tasks at once, including the chests that they unlock', () => {
  does('battle 1', 3);
  does('CmdMainTakeRewardReqMsg', 2);
  // An id of 0 is treated as none, which claims the whole list.
  const { reward } = client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 0, taskType: Daily });
  expect(reward?.tlCmdGoods.map(({ refId }) => refId)).toContain(Item.commonVoucher);
  expect(list(Daily)).toMatchObject({ activePoints: 35, receivedActiveReward: [1] });
});

it('shows the next step of an achievement after the previous one is claimed', () => {
  const steps = () => list(Achievement).task.filter(({ taskRefId }) => taskRefId >= 1021 && taskRefId < 1041);
  const { role } = client.player;
  client.world.change(() => {
    role.level = 10;
  });
  // A series is listed up to its first unclaimed step, so 1022 stays hidden although level 10 is
  // enough for it, too.
  expect(steps()).toMatchObject([{ taskRefId: 1021, status: TaskState_Achieved }]);
  // Claims 1021 alone, since 1022 appears only after that claim and waits for another request.
  client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 0, taskType: Achievement });
  expect(steps()).toMatchObject([
    { taskRefId: 1021, status: TaskState_Finished },
    { taskRefId: 1022, status: TaskState_Achieved },
  ]);
  // 1024 is still hidden behind 1022, so it has no state to claim and is refused like an
  // incomplete task.
  expect(() => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: 1024 })).toThrow('任务未达成');
});

it('announces completed tasks one after the other', () => {
  const notice = () => {
    const { extend } = client.player.records.CmdTipsVO.find(1) ?? {};
    return extend && decode('CmdTipsExtendTaskAchieved', extend.message).refId;
  };
  does('battle 1', 3);
  does('CmdMainTakeRewardReqMsg', 2);
  const read = [1, 2, 3, 4].map(() => {
    client.ask('CmdHeartBeatReqMsg');
    return notice();
  });
  // The battles were completed first, yet the income task is announced before them. A heartbeat
  // without a notice separates the two.
  expect(read).toEqual([income, undefined, battles, undefined]);
});

it("hides tasks whose progress isn't implemented", () => {
  const arena = 2010;
  expect(task(Daily, arena)).toBeUndefined();
  expect(() => client.ask('CmdTaskTakeRewardReqMsg', { taskRefId: arena })).toThrow('任务未达成');
});

it('unlocks the training step by step', () => {
  const [stages, quickFights] = [401, 402];
  const steps = (label: number) =>
    client
      .ask('CmdAdvancedTargetLabelInfoReqMsg', { labelRefId: [label] })
      .taskVO.map(({ status }) => status);
  const finish = (taskRefId: number) => client.ask('CmdAdvancedTargetFinishTaskReqMsg', { taskRefId });
  expect(steps(stages).slice(0, 2)).toEqual([TaskState_Accepted, TaskState_UnAccepted]);
  // Locked steps are listed, too.
  expect(steps(quickFights)[0]).toBe(TaskState_UnAccepted);

  client.world.change(() => {
    client.player.records.CmdMainStageVO.get().currentStageId = 10_010_110;
  });
  // Reaching the stage completes the first step, but the second stays locked until the first is
  // claimed.
  expect(steps(stages).slice(0, 2)).toEqual([TaskState_Achieved, TaskState_UnAccepted]);
  // The badge stays off until the function is unlocked.
  expect(badge(CmdRedPointType.task_advancedTarget, 4)).toBe(0);
  client.world.change(() => {
    client.player.role.level = 8;
  });
  client.ask('CmdHeartBeatReqMsg');
  expect(badge(CmdRedPointType.task_advancedTarget, 4)).toBe(1);
  expect(() => finish(401_002)).toThrow('任务未达成');
  finish(401_001);
  expect(steps(stages).slice(0, 2)).toEqual([TaskState_Finished, TaskState_Accepted]);
  const { labelRefId } = client.ask('CmdAdvancedTargetUnlockedLabelReqMsg');
  expect([labelRefId.includes(stages), labelRefId.includes(601)]).toEqual([true, false]);
});
