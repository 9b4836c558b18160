/*
 * Builds real task rows from six designs, fills them through `showTask` and taps their buttons
 * inside a local game that is entered once for the whole suite. The mocks `claim` and `unload` and
 * the object `proxy` are shared by the tests, so recorded calls and `isLoad` carry over from one
 * tap to the next.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { TaskState } from '#app/enum/task';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { loadDesigns } from '#platform/ui/design-packages';
import { createObject } from '#platform/ui/factory';
import type { UIObject } from '#platform/ui/ui-object';
import { LocalGame } from '#test/net/local-game';
import { showTask } from './show-task';

let game: LocalGame;
const claim = vi.fn();
const unload = vi.fn();
/**
 * Without a `loadCount`, the comparison in `goTo` is `undefined > undefined`, which is false, so
 * it never calls the `load` that this object lacks.
 */
const proxy = { isLoad: true, unload };
const view = { isValid: true, proxy } as unknown as AnyView;

beforeAll(async () => {
  game = await LocalGame.enter();
  // The part of an address before the slash is its package, so a design from another package needs
  // an entry here.
  await Promise.all(['公用0组件', '福利中心', '开服特惠', '联盟', '徐州之战', '无敌百抽'].map(loadDesigns));
});

const row = {
  name: '立功三次',
  reward: [{ refId: Currency.diamonds, number: 50 }],
  finishCondition: { target: 3 },
  targetLocation: eCARD_FUNCTION_TYPE.ZHENGZHAN,
  playerLevel: 1,
};

function show(address: string, status: TaskState, more: Partial<typeof row> = {}, hint?: string): Component {
  const com = createObject(`ui://${address}`)!;
  showTask(
    view,
    com,
    { task: { taskRefId: 7, status, progress: 2 }, row: { ...row, ...more } },
    { claim, hint },
  );
  return com;
}

const tap = (key: UIObject) => key.emit('click');

// Columns: address, then the title, progress, claim and go parts. `undefined` marks a design whose
// progress isn't checked.
describe.each([
  ['福利中心/组件_福利中心_任务', 'lb_desc', 'lb_time', 'btn_get', 'btn_goto'],
  ['开服特惠/组件_开服特惠_任务', 'lb_desc', 'lb_time', 'btn_get', 'btn_not_get'],
  ['联盟/组件_联盟争霸_成就页_成就', 'lb_desc', 'lb_num', 'btn_get', 'btn_cannot_get'],
  ['联盟/组件_联盟_联盟活跃_任务', 'lb_title', 'lb_progress', 'btn_reward', 'btn_goto'],
  ['徐州之战/组件_徐州之战_据点奖励_行', 'lb_title', undefined, 'btn_reward', 'btn_goto'],
  ['无敌百抽/组件_无敌百抽_任务', 'text_title', 'text_progress', 'btn_get', 'btn_go'],
])('%s', (address, title, progress, claimKey, goKey) => {
  it('shows the task, and claims its reward', () => {
    const com = show(address, TaskState.Achieved);
    expect(com.tm(title).text).toBe('立功三次');
    if (progress) expect(com.tm(progress).text).toBe('2/3');
    // `showTask` makes the go button visible here because the row has a target, so it is the
    // design's state page that hides it.
    expect([com.tm(claimKey).shown, com.tm(goKey).shown]).toEqual([true, false]);
    tap(com.tm(claimKey));
    // `claim` collects calls from all designs, so only the latest one is compared.
    expect(claim).toHaveBeenLastCalledWith(7);
  });

  it("opens the task's screen, or shows the hint if it has none", () => {
    const com = show(address, TaskState.Accepted, { targetLocation: undefined }, '不可领取');
    tap(com.tm(goKey));
    expect(game.tips).toEqual(['不可领取']);
    expect(com.tm(claimKey).shown).toBe(false);
    expect(show(address, TaskState.Accepted, { targetLocation: undefined }).tm(goKey).shown).toBe(false);
  });
});

it('closes the screen only if another one has opened', async () => {
  const jump = vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockResolvedValueOnce(false);
  const [address, key] = ['福利中心/组件_福利中心_任务', 'btn_goto'];
  tap(show(address, TaskState.Accepted).tm(key));
  await expect.poll(() => jump).toHaveBeenCalledWith(101);
  // Tasks tapped in the earlier tests have no target and never reach `goTo`, so the count is still
  // zero here.
  expect(unload).not.toHaveBeenCalled();
  jump.mockResolvedValueOnce(true);
  tap(show(address, TaskState.Accepted).tm(key));
  await expect.poll(() => unload).toHaveBeenCalledOnce();
  // Opening a screen may close the others by itself.
  jump.mockImplementationOnce(async () => !(proxy.isLoad = false));
  tap(show(address, TaskState.Accepted).tm(key));
  await expect.poll(() => proxy.isLoad).toBe(false);
  // The assignment in the mock yields false, so the jump reports success with `isLoad` already
  // cleared. `goTo` then returns early, and the count stays at one from the previous tap.
  expect(unload).toHaveBeenCalledOnce();
});

it('shows payments in yuan, and a target stage as the number of stages up to it', () => {
  const address = '无敌百抽/组件_无敌百抽_任务';
  const progress = (finishCondition: object) =>
    show(address, TaskState.Accepted, { finishCondition: finishCondition as never }).tm('text_progress').text;
  // The progress of 2 and the target of 15 are both divided by `vipExpRate`: 2 / 10 and 15 / 10.
  expect(progress({ type: 'rechargeRMB', target: 15 })).toBe('0.2/1.5');
  // Both numbers come from the stage models: neither the progress of 2 nor `target: 1` is shown.
  expect(progress({ type: 'finishTargetStageCount', condition: 10_010_203, target: 1 })).toBe('0/13');
});
