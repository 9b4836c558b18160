/*
 * Plays the event against a local game: the tests tap components and compare texts, selected
 * pages, rewards and the player's goods. One game and one controller serve them all. Before each
 * test the clock moves on and a new event is opened, but the player's goods aren't reset, so tests
 * gain, clear or compare amounts as they need. Progress in tasks is set directly in the game's
 * player instead of being played.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Goods } from '#app/ref/row-shapes';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import { day } from '#sandbox/core/durations';
import { eventTable, openActivity } from '#sandbox/events/running-activities';
import { SoulPool } from '#sandbox/soul-recruit/soul-pool';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openFunction, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlSoulRecruit } from './index';

const { diamonds } = Currency;
const { banner, jade } = soulGoods;
/**
 * Page numbers of the main screen, which have no 3.
 */
const [souls, packs, gifts, daily, exchange, treasures] = [0, 1, 2, 4, 5, 6];

let game: LocalGame;
let ctrl: CtrlSoulRecruit;
/**
 * Stands in for the display of drawn prizes, so that a test can collect what was drawn.
 */
const showDrawn = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['soul-recruit', 'summon', 'sage'] });
  // The modules register their controllers on import, so they are loaded after the game has been
  // entered and before `ctrl` is read.
  await import('./index');
  await import('#features/Sage/index');
  ctrl = DI.CtrlMgr.CtrlSoulRecruit!;
  vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockImplementation(showDrawn);
  game.payAtOnce();
});

/** Each test begins with a new event. */
beforeEach(() => {
  clock.now += 30 * day;
  game.change(player => openActivity(player.world, 'summon'));
});

async function open(parameter: number): Promise<Component> {
  await openFunction(eCARD_FUNCTION_TYPE.soulRecruit, parameter);
  // The tab appears some time after the function was opened. Its component is read only once it
  // has been entered.
  await clock.until(() => ctrl.main.getRunningTab()?.ui?.isEnter);
  await screensSettled();
  return page();
}

/**
 * A function, because the running tab changes with the page.
 */
const page = () => ctrl.main.getRunningTab()!.ui!.com as Component;
const gain = (...goods: Goods[]) => game.gain(goods);
const lastReward = () => game.rewards.at(-1)!;

/**
 * Draws left until the wished soul is certain, counting the one that gives it: 1 before the
 * sixtieth draw and 60 again after it.
 */
async function drawsLeft(): Promise<number | undefined> {
  const { ModelSoulRecruit } = DI.ModelMgr;
  return (await ModelSoulRecruit.reqSummonInfo(ModelSoulRecruit.actId))?.leftBind;
}

/**
 * The confirmation belongs to `CtrlSage`, which is why `beforeAll` loads that feature too.
 */
async function buyOne(key: Component): Promise<void> {
  await tap(key);
  await tap(DI.CtrlMgr.CtrlSage!.SageShopPurchase.ui!.com.tm('btn_sure'));
  await clock.pass(300);
  await screensSettled();
}

it('gives the wished soul at the sixtieth draw, not earlier', async () => {
  const tab = await open(souls);
  // Sixty tickets for the draws up to the wished soul and one to spare.
  gain({ refId: banner, number: 61 });
  const [, second] = rowsOf(tab, 'list_item');
  expect([tab.tm('lb_hero').text, second.tmc('心仪').selectedPage]).toEqual(['白起', '否']);
  await tap(tab.tm('btn_right'));
  expect([tab.tm('lb_hero').text, second.tmc('心仪').selectedPage]).toEqual(['项羽', '是']);
  await tap(second.tm('btn_sure'));
  expect(second.tmc('心仪').selectedPage).toBe('否');

  const drawn: Goods[] = [];
  showDrawn.mockImplementation((goods: Goods[]) => drawn.push(...goods));
  // Five times ten and nine single draws make 59. One draw is left until the certain soul, and 61
  // - 59 = 2 tickets.
  for (let times = 0; times < 5; times++) await tap(tab.tm('btn_ten'));
  for (let times = 0; times < 9; times++) await tap(tab.tm('btn_one'));
  expect([await drawsLeft(), tab.tm('lb_count').text]).toEqual([1, '2']);
  // Tells souls from other prizes by their range of ids.
  const isSoul = ({ refId }: Goods) => refId >= 800_000 && refId < 900_000;
  expect(drawn.some(isSoul)).toBe(false);
  await tap(tab.tm('btn_one'));
  expect(drawn.filter(isSoul)).toEqual([expect.objectContaining({ refId: HeroId.xiangYu, number: 1 })]);
  expect(await drawsLeft()).toBe(60);
  // Ten draws need more than the one ticket left, so nothing is drawn: the count stays at 60 and
  // the ticket is kept.
  await tap(tab.tm('btn_ten'));
  expect([drawn.length, game.player.count(banner)]).toEqual([60, 1]);
});

it('prizes are drawn as often as their shown chances say', async () => {
  const { actId: activityId } = DI.ModelMgr.ModelSoulRecruit;
  const count = new Map<string, number>();
  game.change(player => {
    player.gain({ refId: banner, number: 4000 });
    // Draws from the pool itself, 400 times ten prizes, so that no screen takes part in the
    // counting.
    const [pool, at] = eventTable(player, { activityId, jsonName: 'SoulRecruitLotteryRef' }, SoulPool);
    for (let times = 0; times < 400; times++) {
      for (const { refId, number } of pool.draw(at, 10)) {
        // The same goods in another number are another prize, so the key holds both.
        const prize = `${refId}×${number}`;
        count.set(prize, (count.get(prize) ?? 0) + 1);
      }
    }
  });

  await tap((await open(souls)).tm('btn_show'));
  const list = DI.CtrlMgr.CtrlSoulRecruit!.tmUI.get('SoulRecruitLotteryShow')!.ui!.com.tm('list', List);
  const prizes = list.getItemDatas<{ weight?: number; reward: Goods[] }>();
  const sum = prizes.reduce((total, { weight = 0 }) => total + weight, 0);
  for (const { weight = 0, reward } of prizes.filter(({ weight }) => weight)) {
    const [{ refId, number }] = reward;
    // Every sixtieth draw gives the certain soul, which is 66 of 4000. The weights decide the
    // other 3934.
    const expected = (3934 * weight) / sum;
    const found = count.get(`${refId}×${number}`) ?? 0;
    // Random counts scatter by about the square root of the expected number. Five times that is
    // allowed: with 100 expected, the count may be off by less than 50.
    expect(Math.abs(found - expected), `${refId}×${number}`).toBeLessThan(5 * Math.sqrt(expected));
  }
  // A virtual list has components just for the rows in view, so it is scrolled to its end before
  // their texts are read.
  list.scrollToView(prizes.length - 1);
  expect(list.children.map(row => (row as Component).tm('lb_chance').text)).toContain('30%');
});

it('sells packs, some of them only after their task', async () => {
  const tab = await open(packs);
  // Finds the first row anew at each call, since a purchase can put another pack there.
  const row = () => rowsOf(tab, 'list_gift')[0];
  expect([row().tm('btn_buy').text, row().tm('lb_limit').text]).toEqual(['免费领取', '剩余:1']);
  await tap(row().tm('btn_buy'));
  expect(lastReward()[0]).toMatchObject({ refId: banner, number: 1 });
  // The free pack was first and could be taken once. Now the pack for 6 yuan has moved up.
  expect([row().tm('lb_name').text, row().tm('btn_buy').text]).toEqual(['引魂礼包', '6元']);

  const gift = await open(gifts);
  const second = () => rowsOf(gift, 'list_reward')[1];
  // Before the task is done, a tap gives a tip and no purchase.
  await tap(second().tm('btn_buy'));
  expect(game.tips).toEqual(['任务未完成']);
  game.change(player => countAction(player, 'souls called', 20));
  // The progress was changed without the tab's knowledge. Leaving and entering it again loads the
  // tasks.
  await open(packs);
  await open(gifts);
  expect(second().tm('title').text).toBe('招募魂将20次(20/20)');
  await tap(second().tm('btn_task'));
  expect([lastReward(), second().tmc('任务状态').selectedPage]).toEqual([
    [{ refId: jade, number: 60 }],
    '已完成',
  ]);
  const before = game.player.count(banner);
  await tap(second().tm('btn_buy'));
  expect(game.player.count(banner)).toBe(before + 20);
  // With its reward claimed and its pack bought, the gift has moved to the end. The second row is
  // now the next task, where the same 20 calls count towards 60.
  expect(rowsOf(gift, 'list_reward')[1].tm('title').text).toBe('招募魂将60次(20/60)');
});

it('daily points unlock chests, and missing points can be bought', async () => {
  // The login task adds 20 to these 460 points, and buying 120 more makes 600.
  game.change(player => countAction(player, 'soul fire', 460));
  const tab = await open(daily);
  const box = (at: number) => tab.tm(`btn_box_${at}`);
  expect(box(3).tmc('状态').selectedPage).toBe('可领取');
  await tap(box(3));
  expect([lastReward().length, box(3).tmc('状态').selectedPage]).toEqual([2, '已领取']);

  // The fifth chest isn't reached yet, so a tap shows its contents instead of claiming it.
  await tap(box(5));
  expect(rowsOf(ctrl.tmUI.get('SoulRecruitBox')!.ui!.com, 'list')).toHaveLength(2);
  ctrl.tmUI.get('SoulRecruitBox')!.unload();
  await screensSettled();

  expect(rowsOf(tab, 'list_task')[0].tm('title').text).toBe('登录游戏(1/1)');
  await tap(rowsOf(tab, 'list_task')[0].tm('btn_select'));
  expect([tab.tm('lb_count').text, tab.tm('pro_exp', ProgressBar).value]).toEqual(['480', 480]);

  // Takes away the player's diamonds, whatever earlier tests have left, so that the purchase can't
  // be paid.
  const poor = { refId: diamonds, number: game.player.count(diamonds) };
  game.change(player => player.pay([poor]));
  await tap(tab.tm('btn_buy'));
  await tap(ctrl.tmUI.get('SoulRecruitBuyScore')!.ui!.com.tm('btn_buy'));
  expect(game.tips).toEqual(['元宝不足']);
  ctrl.tmUI.get('SoulRecruitBuyScore')!.unload();
  await screensSettled();

  gain({ refId: diamonds, number: 1200 });
  const owned = game.player.count(diamonds);
  await tap(tab.tm('btn_buy'));
  const shop = ctrl.tmUI.get('SoulRecruitBuyScore')!;
  // The layer opens with the maximum of 120 points, which cost 10 diamonds each.
  expect([shop.ui!.com.tm('lb_num').text, shop.ui!.com.tm('lb_cost').text]).toEqual(['120', '1200']);
  await tap(shop.ui!.com.tm('btn_buy'));
  // 480 + 120 = 600 points, which also unlocks the fifth chest.
  expect([tab.tm('lb_count').text, owned - game.player.count(diamonds)]).toEqual(['600', 1200]);
  expect(box(5).tmc('状态').selectedPage).toBe('可领取');
  // The maximum has been bought, so another tap ends in a tip.
  await tap(tab.tm('btn_buy'));
  expect(game.tips.at(-1)).toBe('已达到购买次数上限');
});

it('buying an item of one exchange step unlocks the next', async () => {
  // Clears what earlier tests have gained, so that the count at the end can be compared exactly.
  game.setOwned(jade, 0);
  gain({ refId: jade, number: 1000 });
  const tab = await open(exchange);
  const ware = (step: number) => rowsOf(tab, 'list_shop')[step].tm('item_1');
  const isOpen = () => rowsOf(tab, 'list_shop').map(step => step.tmc('解锁').selectedPage);
  expect(isOpen().slice(0, 3)).toEqual(['是', '否', '否']);
  await tap(ware(1).tm('btn_buy'));
  expect(game.tips).toEqual(['未解锁, 请先购买上一阶任一商品解锁!']);
  const { ModelAct, ModelSoulRecruit } = DI.ModelMgr;
  const table = [ModelSoulRecruit.actId, 'SoulRecruitChangeRef'] as const;
  // The game itself refuses a locked ware as well, even if the request doesn't come from the
  // button.
  expect(await ModelAct.cmdActivityShopPurchaseReqMsg(...table, 730_020, 1)).toBeUndefined();

  await buyOne(ware(0).tm('btn_buy', Component));
  expect([lastReward(), ware(0).tm('lb_change').text]).toEqual([
    [{ refId: Item.goldChest, number: 5 }],
    '1/10',
  ]);
  // One purchase took 20 of the 1000 jade and opened the second step. The third stays locked until
  // something of the second is bought.
  expect([isOpen().slice(0, 3), tab.tm('lb_count').text]).toEqual([['是', '是', '否'], '980']);
});

it('gives three unlocked treasures at once', async () => {
  game.change(player => countAction(player, 'souls called', 30));
  const tab = await open(treasures);
  const choose = (at: number) => tap(tab.tm(`item_${at}.btn_select`));
  const state = (at: number) => tab.tm(`item_${at}`).tmc('状态').selectedPage;
  // Thirty calls are enough for the tasks of treasures 1 and 3, but not for that of 4.
  expect([1, 3, 4].map(state)).toEqual(['可选择', '可选择', '未完成']);
  // Each tip below has its cause here: 4 is still locked, the two treasures 1 and 2 are too few to
  // confirm, and 5 would be a fourth after 1, 2 and 3.
  await choose(4);
  await choose(1);
  await choose(2);
  await tap(tab.tm('btn_select'));
  await choose(3);
  await choose(5);
  expect(game.tips).toEqual(['未完成任务!', '请选择3件珍宝!', '最多选择3件珍宝!']);
  // A second tap on 1 takes it back, which makes room for 5.
  await choose(1);
  await choose(5);
  const before = game.player.count(banner);
  await tap(tab.tm('btn_select'));
  // Treasures 2, 3 and 5 arrive in one reward with three entries, among them the 8 tickets.
  expect([game.player.count(banner) - before, lastReward().length]).toEqual([8, 3]);
  expect([1, 2, 3, 5].map(state)).toEqual(['可选择', '已选择', '已选择', '已选择']);
  expect(tab.tm('btn_select').visible).toBe(false);
  // Once the choice is confirmed, a tap no longer selects a treasure.
  await choose(1);
  expect(state(1)).toBe('可选择');
});

it('a task about draws switches to their page without closing the screen', async () => {
  const [, task] = rowsOf(await open(gifts), 'list_reward');
  await tap(task.tm('btn_goto'));
  expect([ctrl.main.isLoad, ctrl.main.getRunningTab()?.className]).toEqual([true, 'SoulRecruitLottery']);
});

it('two quick taps buy points once', async () => {
  gain({ refId: diamonds, number: 100 });
  const before = game.player.count(diamonds);
  const { ModelSoulRecruit } = DI.ModelMgr;
  const buy = () => ModelSoulRecruit.reqSummonBuyPoint(ModelSoulRecruit.actId, 5);
  // The second call starts before the first is answered, so it returns false and isn't charged: 5
  // points cost 50 diamonds once.
  expect(await Promise.all([buy(), buy()])).toEqual([true, false]);
  expect(before - game.player.count(diamonds)).toBe(50);
});

it('closes after its last midnight, not earlier', async () => {
  await open(souls);
  const { endTime } = DI.ModelMgr.ModelSoulRecruit;
  // `endTime` is in seconds, so 86,400 less is the midnight before the last. The clock below
  // counts milliseconds.
  for (const [midnight, isOpen] of [
    [endTime - 86_400, true],
    [endTime, false],
  ] as const) {
    clock.now = (midnight - 1) * 1000;
    // Starts one second before midnight and ends 24 seconds after it, past the main screen's delay
    // of 20 seconds.
    await clock.pass(25_000);
    await screensSettled();
    expect(ctrl.main.isLoad).toBe(isOpen);
  }
});
