/*
 * Plays through pages of the guide in a local game: folding, the comparison of a hero and the
 * links to features. Jumps go to a shared mock that is installed before each test, so a test can
 * decide whether a jump succeeds; the last test restores the real method.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlNormal } from '../ctrl-normal';

const { normalHeroStrongerMain: guide } = CtrlNormal.instance;
const jump = vi.fn();

beforeAll(async () => {
  await LocalGame.enter();
});

beforeEach(() => {
  vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockImplementation(jump);
  // Clears calls and results of the test before. From then on a jump yields undefined, which
  // counts as not opened.
  jump.mockReset();
});

async function open(page: number): Promise<Component> {
  guide.load(page);
  await screensSettled();
  clock.turn(400);
  return guide.getRunningTab()!.ui!.com;
}

const rows = (list: List) => list.children as Component[];
/**
 * Gives the indices of expanded rows; a collapsed row adds an empty array, which flatMap drops.
 */
const unfolded = (list: List) =>
  rows(list).flatMap((row, at) => (row.tmc('展开').selectedPage === '是' ? at : []));

test('one entry at a time is expanded', async () => {
  const list = (await open(2)).tm('list', List);
  // The first entry is expanded without a tap, because FoldingList starts at index 0.
  expect(unfolded(list)).toEqual([0]);
  await tap(rows(list)[1].tm('btn_unfold'));
  expect(unfolded(list)).toEqual([1]);
  await tap(rows(list)[1].tm('btn_fold'));
  expect(unfolded(list)).toEqual([]);
});

test('a hero is compared with his reference values, and a link to a feature closes the guide once that has opened', async () => {
  const com = await open(1);
  const list = com.tm('list_middle', List);
  const written = rows(list).map(row => row.tm('pb_bar.lb_high_score').text.split('/').map(Number));
  // Adds up both sides separately: rows of 3/5 and 4/10 make 7/15, which the bar for the whole
  // hero must show.
  const total = written.reduce(([own, all], [value, most]) => [own + value, all + most], [0, 0]);
  expect(com.tm('pb_label.lb_high_score').text).toBe(total.join('/'));
  await tap(rows(list)[0].tm('btn_goto'));
  // The mock has no result yet, so the jump receives the first hero but the guide stays open.
  expect([jump.mock.calls[0][1], guide.isLoad]).toEqual([DI.CacheMgr.getTlCmdHero()[0], true]);
  jump.mockResolvedValue(true);
  await tap(rows(list)[0].tm('btn_goto'));
  expect(guide.isLoad).toBe(false);
});

test('the link to more stars opens the page for them', async () => {
  // The real jump has to run here, since the test looks at the page that it opens.
  vi.mocked(DI.ModelMgr.ModelTask.openFuncByJumpId).mockRestore();
  const { heroInfo } = DI.CtrlMgr.CtrlHero;
  const list = (await open(1)).tm('list_middle', List);
  await tap(rows(list)[1].tm('btn_goto'));
  expect([guide.isLoad, heroInfo.ui!.com.tmc('标签').selectedPage]).toEqual([false, '升星']);
});
