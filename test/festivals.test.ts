/*
 * Plays four festivals through their hubs: the lotteries, the riddles, the packs and the closing
 * at the end. One game serves all tests, and before each one the clock jumps ahead and the
 * festivals are opened again. `open` brings a hub to a page and returns that page's component, on
 * which the tests tap buttons and read labels and controllers. Drawn goods are caught by the
 * `showDrawn` mock.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { FestivalHub } from '#app/game/festival/hub';
import { RequestHeartBeat } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Component } from '#platform/ui/component';
import { festivalGoods } from '#ref/shared/festival-goods';
import { day } from '#sandbox/core/durations';
import type { ActivityType } from '#sandbox/events/activities';
import { openActivity } from '#sandbox/events/running-activities';
import { runOfType } from '#sandbox/events/runs';
import { moonRiddles } from '#sandbox/mid-autumn/riddles';
import { pandaRiddles } from '#sandbox/panda/riddles';
import { countAction } from '#sandbox/task/actions';
import { rowsOf } from '#test/headless/open';
import { clock } from './headless/clock';
import { screensSettled, tap } from './headless/screens';
import { LocalGame } from './net/local-game';

const showDrawn = vi.fn();
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({
    features: ['may-day', 'merge-carnival', 'mid-autumn', 'panda', 'festival', 'summon'],
  });
  for (const bundle of ['mayDay', 'mergeCarnival', 'midAutumn', 'panda']) {
    await import(`../src/features/${bundle}/index.ts`);
  }
  // Records the drawn goods and keeps the real method from running.
  vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockImplementation(showDrawn);
  game.payAtOnce();
});

/** Restart all festivals for each test. */
beforeEach(() => {
  clock.now += 30 * day;
  for (const type of ['labour', 'mergeCarnival', 'midAutumn', 'panda'] as const) {
    game.change(({ world }) => openActivity(world, type));
  }
  // Forgets the recorded calls but keeps the spy in place.
  showDrawn.mockClear();
});

async function open(hub: FestivalHub, page: number): Promise<Component> {
  hub.load(page);
  await screensSettled();
  // The tab may still be entering after the screens have settled, so its own flag is awaited too.
  await clock.until(() => hub.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return hub.getRunningTab()!.ui!.com;
}

const { hook, rocket, skyLantern, bamboo } = festivalGoods;
/**
 * Functions, because this object is created before `beforeAll` has imported the features. The
 * controllers are looked up only when a test asks for them.
 */
const mains = {
  labour: () => DI.CtrlMgr.CtrlMayDay!.main,
  mergeCarnival: () => DI.CtrlMgr.CtrlMergeCarnival!.main,
  midAutumn: () => DI.CtrlMgr.CtrlMidAutumn!.main,
  panda: () => DI.CtrlMgr.CtrlPanda!.main,
} satisfies { [Type in ActivityType]?: () => FestivalHub };

it.each([
  ['labour', 2, hook],
  ['mergeCarnival', 0, rocket],
  ['midAutumn', 0, skyLantern],
  ['panda', 0, bamboo],
] as const)('the lottery of %s keeps a wish and works for it', async (type, place, ticket) => {
  const page = await open(mains[type](), place);
  await tap(page.tm('btn_add_big'));
  // The popup with the options was opened last, so it is the last running screen.
  const options = UIMgr.instance.getAllRunning().at(-1)!.ui!.com;
  await tap(rowsOf(options)[6]);
  await tap(options.tm('btn_select'));
  expect(page.tmc('selectReward').selectedPage).toBe('1');

  game.gain({ refId: ticket, number: 30 });
  // Three times ten draws use up the 30 tickets. That is why 30 goods and no remaining ticket are
  // expected below.
  for (let times = 0; times < 3; times++) await tap(page.tm('btn_ten'));
  const drawn = showDrawn.mock.calls.flatMap(([goods]) => goods as Goods[]);
  expect([drawn.length, page.tm('lb_luck').text, game.player.count(ticket)]).toEqual([30, '0', 0]);
  expect(page.tmc('hasRed').selectedPage).toBe('1');
});

describe.each([
  ['midAutumn', moonRiddles],
  ['panda', pandaRiddles],
] as const)('the riddles of %s', (type, texts) => {
  /** The riddle's popup, or `undefined` when it is closed. */
  const paper = () =>
    UIMgr.instance
      .getAllRunning()
      .map(proxy => proxy.ui!.com)
      .find(com => com.find('lb_question'));

  /** Answers the open riddle and waits until its popup has closed. */
  async function answer(isRight: boolean): Promise<string[]> {
    const com = paper()!;
    // Looks up the shown question in the texts, whose second entry is the right answer.
    const [, right] = texts.find(([question]) => question === com.tm('lb_question').text)!;
    const keys = [0, 1, 2, 3].map(at => com.tm(`btn_answer${at}`));
    // For a wrong answer, this picks the first key whose text differs from the right one.
    await tap(keys.find(key => (key.text === right) === isRight)!);
    // Has to be read before the popup closes. A right answer marks one key. A wrong one marks two:
    // the tapped key and the right one. Sorting makes the result independent of the keys'
    // positions.
    const marks = keys.map(key => key.tmc('结果').selectedPage).filter(mark => mark !== '未答');
    await clock.pass(2500);
    await screensSettled();
    return marks.toSorted();
  }

  it('riddles come with daily tasks and stay until they are answered', async () => {
    const page = await open(mains[type](), 1);
    const marks = () => [0, 1, 2].map(at => page.tm(`task_${at}`).tmc('选中').selectedPage);
    expect([marks(), page.tm('lb_cost').text]).toEqual([['是', '否', '否'], '1']);
    // Completes the third task. It brings a second riddle while the tap below opens one, so the
    // number shown stays at 1.
    game.change(player => countAction(player, 'recharge', 60));
    await tap(page.tm('item_1'));
    expect([marks(), page.tm('lb_cost').text]).toEqual([['是', '否', '是'], '1']);

    // A closed riddle reopens with the same question.
    const riddle = paper()!.tm('lb_question').text;
    await tap(paper()!.tm('btn_close'));
    // Another item than before, yet the open riddle comes back and no further one is used up.
    await tap(page.tm('item_0'));
    expect([paper()!.tm('lb_question').text, page.tm('lb_cost').text]).toEqual([riddle, '1']);

    expect(await answer(true)).toEqual(['答对']);
    expect([paper(), game.rewards.length]).toEqual([undefined, 1]);
    await tap(page.tm('item_2'));
    expect(await answer(false)).toEqual(['答对', '答错']);
    // The number of rewards stays at 1, because a wrong answer pays nothing.
    expect([paper(), game.rewards.length]).toEqual([undefined, 1]);
    await tap(page.tm('item_2'));
    // Two completed tasks gave two riddles, and both have been answered.
    expect([paper(), game.tips.at(-1)]).toEqual([undefined, '暂无可猜的灯谜']);

    clock.now += day;
    await tap(page.tm('item_2'));
    expect(paper()).toBeDefined();
  });
});

it('packs of the second list are bought from that list', async () => {
  const page = await open(mains.midAutumn(), 2);
  const keys = mains.midAutumn().ui!.com;
  expect(['花好月圆', '秋暮夕月'].map(key => keys.tm(key).tmc('红点').selectedPage)).toEqual(['有', '无']);
  // Read anew each time, because the list changes with the chosen tab and after a purchase.
  const rows = () => rowsOf(page, 'list_limit');
  expect([rows()[0].tm('btn_get').text, rows()[0].tm('lb_delay').text]).toEqual(['免费领取', '剩余:1']);
  await tap(page.tm('btn_activity'));
  expect(rows().at(-1)!.tm('lb_delay').text).toBe('无限制');
  await tap(rows()[1].tm('btn_get'));
  const { id } = runOfType(game.player.world, 'midAutumn')!;
  const bought = async (table: string) =>
    (await DI.ModelMgr.ModelAct.cmdActivityRechargeInfoReqMsg(id, table))?.info.buyInfo.length;
  // The daily list must stay at 0. A purchase sent with the wrong table name would show up there.
  expect([await bought('MidAutumnRechargeDayRef'), await bought('MidAutumnRechargeLimitRef')]).toEqual([
    0, 1,
  ]);
  expect(rows()[1].tm('lb_delay').text).toBe('剩余:2');
});

it('closes when the festival ends', async () => {
  const hub = mains.panda();
  await open(hub, 0);
  // The end is in seconds, the clock in milliseconds.
  clock.now = runOfType(game.player.world, 'panda')!.end * 1000;
  // Moving the clock sends nothing by itself, so a request goes out before the hub is expected to
  // be closed.
  await DI.Net.send(new RequestHeartBeat());
  await screensSettled();
  expect([hub.isLoad, game.tips]).toEqual([false, ['活动已结束']]);
});
