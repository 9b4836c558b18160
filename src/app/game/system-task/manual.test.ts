/*
 * Plays through the manual's screen against a local game: claiming rewards, a missing answer,
 * locked chapters and scrolling. The tests share the game entered in `beforeAll` and change its
 * records directly. An open screen only redraws when the task list arrives or the player's level
 * rises, so tests change the game before opening it, or request the list themselves.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdRedPointType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { rows } from '#sandbox/core/tables';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['system-task'] });
});

async function open(): Promise<Component> {
  const { sysTask } = DI.CtrlMgr.CtrlSystemTask;
  return openScreen(sysTask);
}

/** Sets the number of stages that the player has won. */
function win(stages: number): void {
  // The index counts from 0, so `win(3)` makes the stage at index 2 the current one.
  const currentStageId = DI.ModelMgr.ModelStage.getStageMainRefIdWithIndex(stages - 1);
  game.change(({ records }) => void Object.assign(records.CmdMainStageVO.get(), { currentStageId }));
}

it('a chapter leads from its first task to the second, with a reward for each', async () => {
  const state = (book: Component) => [
    book.tm('lb_task').text,
    book.tm('pro.text').text,
    book.tmc('状态').selectedPage,
  ];
  win(3);
  const book = await open();
  expect(state(book)).toEqual(['通关主线3关', '3/3', '1']);
  await tap(book.tm('btn_get'));
  expect(game.rewards).toHaveLength(1);
  expect(state(book)).toEqual(['通关主线20关', '3/20', '0']);

  win(20);
  // `win` only changes the server's records. This request brings the new progress to the open
  // screen.
  await DI.ModelMgr.ModelTask.cmdManualListReqMsg();
  await tap(book.tm('btn_get'));
  expect(state(book)).toEqual(['通关主线20关', '20/20', '2']);
  // The method resolves to `undefined` whether or not the claim succeeds, so the unchanged count
  // of rewards below is the real check.
  await expect(DI.ModelMgr.ModelTask.cmdManualRewardReqMsg(9_001_012)).resolves.toBeUndefined();
  expect(game.rewards).toHaveLength(2);
});

it("closes if the server doesn't answer, and opens with the next tap", async () => {
  // Without an answer the model dispatches no event, so the screen is still invisible when `ask`
  // goes on, and unloads itself.
  vi.mocked(DI.Net.send).mockResolvedValueOnce(undefined);
  const { sysTask } = DI.CtrlMgr.CtrlSystemTask;
  sysTask.load();
  await screensSettled();
  expect(sysTask.isLoad).toBe(false);
  expect((await open()).visible).toBe(true);
});

it('shows three locked chapters, the last of which only tells how to go on', async () => {
  const book = await open();
  const marks = () => rowsOf(book);
  const isLocked = (mark: Component) => mark.tmc('解锁').selectedPage === '1';
  expect(marks().filter(isLocked)).toHaveLength(3);
  const [first] = marks().filter(isLocked);
  await tap(first);
  expect([book.tm('lb_open').text, book.tmc('开启').selectedPage]).toEqual([first.tm('lb_lb').text, '0']);
  const title = book.tm('lb_desc').text;
  // This tap returns before it changes the chosen chapter, so the title must stay that of the
  // chapter tapped before.
  await tap(marks().at(-1)!);
  expect([book.tm('lb_desc').text, game.tips]).toEqual([title, ['提升等级可解锁更多系统']]);
});

it('scrolls from one claimable reward to the next until the badge disappears', async () => {
  const first = rows('manualTaskRef').rows[0].finishCondition;
  // With a target of 1, a progress of 1 completes each task, so many chapters have a reward at
  // once.
  for (const task of rows('manualTaskRef').rows) task.finishCondition = { ...first, target: 1 };
  game.change(({ role }) => void Object.assign(role, { level: 60 }));
  const { sysTask } = DI.CtrlMgr.CtrlSystemTask;
  // Opening the screen again makes it request the tasks anew, under the changed conditions.
  sysTask.unload();
  await screensSettled();
  const book = await open();
  const ready = () =>
    book.tm('list', List).children.find(mark => (mark as Component).tmc('红点').selectedIndex);
  // Follows the badges that the list shows after each claim. The search ends when it finds no mark
  // with a badge, which is why the server's count is checked afterwards.
  for (let mark = ready(); mark; mark = ready()) {
    await tap(mark);
    await tap(book.tm('btn_get'));
  }
  expect(game.player.records.CmdRedPointVO.find(CmdRedPointType.manual, 0)?.number).toBe(0);
});

it("the list keeps its position when the player's level rises", async () => {
  const { scrollPane } = (await open()).tm('list', List);
  scrollPane.scrollBottom();
  const { posY } = scrollPane;
  // Without this check, a list too short to scroll would pass with 0 before and after.
  expect(posY).toBeGreaterThan(0);
  game.change(({ role }) => void role.level++);
  await screensSettled();
  expect(scrollPane.posY).toBe(posY);
});
