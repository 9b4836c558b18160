/*
 * Tests the task lists with small tables in place of the JSON files and with prepared answers in
 * place of the server. Before each test, a new model loads the tables and then receives four tasks
 * in two lists. A listener records which lists each update names, so the tests can check both the
 * stored tasks and the events.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { Currency } from '#app/enum/goods';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { TaskRow } from '#app/ref/rows/task';
import { ResourceMgr } from '#engine/resource-mgr';
import { createServices } from '#test/headless/create-services';
import { StageTasks } from './stage-tasks';

const { Accepted, Achieved, Finished } = TaskState;

const row = (taskRefId: number, type: string, target: number) =>
  ({ taskRefId, finishCondition: { type, target } }) as TaskRow;

/**
 * The rows of the first table are not sorted by id, so a result in table order differs from one
 * sorted by id.
 */
const tables: Record<string, TaskRow[]> = {
  taskRef_5: [row(503, 'passThisChapter', 10_010_110), row(501, 'winStages', 3), row(502, 'winStages', 5)],
  taskRef_49: [row(4901, 'useGems', 10)],
};

const task = (taskRefId: number, status = Accepted, progress = 0): CmdTaskVO => ({
  taskRefId,
  status,
  progress,
  acceptTimeMillis: 0,
  highReward: false,
});

/** Changed lists, one entry for each update. */
const updates: TaskType[][] = [];
let model: StageTasks;
const showReward = vi.fn();

/**
 * Answers the next request only, so call it directly before the request that it belongs to.
 */
function answer(message: object | undefined): void {
  vi.spyOn(DI.Net, 'send').mockResolvedValueOnce(message as never);
}

beforeAll(() => {
  createServices();
  // The last part of the path is the name of the table. Tables that are not listed above load as
  // empty.
  vi.spyOn(ResourceMgr, 'loadJson').mockImplementation(async path => tables[path.split('/').at(-1)!] ?? []);
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showRewardGet').mockImplementation(showReward);
  DI.DIEvent.addEvent(DIEventType.TASK_LIST_UPDATE, {}, changed => updates.push([...changed.keys()]));
});

beforeEach(async () => {
  model = new StageTasks();
  await model.enter();
  answer({ task: [501, 502, 503, 4901].map(id => task(id)), activePoints: 7, receivedActiveReward: [1] });
  await model.requestCmdTaskList([TaskType.STAGE, TaskType.Gem]);
  // Loading the list has already dispatched an update, with no changed lists because the tasks
  // were new. It must not count in the tests.
  updates.length = 0;
  showReward.mockClear();
});

it('returns the tasks of a list in the order of its table', () => {
  const ids = (type: TaskType) => model.getTlCmdTaskVOByType(type).map(({ taskRefId }) => taskRefId);
  expect([ids(TaskType.STAGE), ids(TaskType.Gem), ids(TaskType.DAILY)]).toEqual([
    [503, 501, 502],
    [4901],
    [],
  ]);
});

// Task 501 is known, so its list is reported. Task 9999 is new and has no table row, so it is
// neither reported nor listed. `undefined` returns before the event, which leaves a single update.
it('reports the lists of known tasks that have changed, and keeps tasks that the server omits', () => {
  model.updateCmdTaskVOCache([task(501, Achieved), task(9999)]);
  model.updateCmdTaskVOCache(undefined);
  expect(updates).toEqual([[TaskType.STAGE]]);
  expect(model.getTlCmdTaskVOByType(TaskType.STAGE)).toHaveLength(3);
});

describe('a reward', () => {
  it('updates its task before the listeners are called', async () => {
    // Holds the stored object itself, so the check below also proves that the task is changed in
    // place.
    const known = model.getCmdTaskVOByRefId(501)!;
    answer({ reward: { tlCmdGoods: [{ refId: Currency.gold, number: 5 }] } });
    await model.requestCmdTaskTakeReward(501);
    expect([known.status, updates]).toEqual([Finished, [[TaskType.STAGE]]]);
    expect(showReward).toHaveBeenCalledOnce();
  });

  it('is requested once after a double tap', async () => {
    const send = vi.spyOn(DI.Net, 'send').mockClear().mockResolvedValue({ reward: null });
    // The two requests for 501 are the same and overlap, so they share one send; 502 needs its
    // own. Once they are answered, 501 can be sent again.
    await Promise.all([501, 501, 502].map(id => model.requestCmdTaskTakeReward(id)));
    expect(send).toHaveBeenCalledTimes(2);
    await model.requestCmdTaskTakeReward(501);
    expect(send).toHaveBeenCalledTimes(3);
  });

  it('changes nothing if the server refuses it, or for all rewards of a list at once', async () => {
    answer(undefined);
    expect(await model.requestCmdTaskTakeReward(501)).toBeUndefined();
    answer({ reward: null });
    // No task has the id 0, so no status changes and no list is reported. `show` is false, so no
    // reward appears either.
    await model.requestCmdTaskTakeHighReward(0, false, TaskType.STAGE);
    expect(model.getCmdTaskVOByRefId(501)?.status).toBe(Accepted);
    expect([updates, showReward.mock.calls]).toEqual([[], []]);
  });
});

it('stores purchases separately for each list, and clears them at the end of the session', async () => {
  const info = { buyInfo: [{ refId: 77 }] };
  answer({ task: [], info });
  await model.requestCmdTaskList([TaskType.Gem]);
  expect([model.payInfo.get(TaskType.Gem), model.payInfo.get(TaskType.XuZhou)]).toEqual([info, undefined]);
  // Leaving clears the tasks as well as the purchases, so the list is empty although its table
  // still has a row.
  await model.exit();
  expect([model.payInfo.size, model.getTlCmdTaskVOByType(TaskType.Gem)]).toEqual([0, []]);
});

// For 503, the last two digits count: 10_010_107 of 10_010_110 becomes 7 of 10. Once it is
// achieved, the target replaces the progress, which gives 10 of 10. Task 501 has another type of
// condition, so 2 of 3 stays as it is.
it.each([
  ['stages by their number in the chapter', task(503, Accepted, 10_010_107), [7, 10]],
  ['all of it as soon as it is achieved', task(503, Achieved, 10_010_107), [10, 10]],
  ['other things as they are', task(501, Accepted, 2), [2, 3]],
  ['nothing of tasks that no table has', task(9999), undefined],
])('shows %s', (_what, shown, expected) => {
  const data = model.getCmdTaskVOProgressData(shown);
  expect(data && [data.progress, data.progressTarget]).toEqual(expected);
});
