/*
 * Runs the offer, task and shop lists against a local game with one made-up event, and checks the
 * text and state that their rows show. The event's tables are built once and opened in the game
 * before the first test. Each test then opens a page through `open`, which hands its list to one
 * of the `show…` functions, and taps on the rows it reads back. The tests share one game and its
 * player, so they depend on their order: the tiers count the payment made in the packs test.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Activities } from '#sandbox/events/activities';
import { shopItems } from '#sandbox/events/event-shop';
import { tasks, tiers } from '#sandbox/events/event-tasks';
import { packs } from '#sandbox/events/packs';
import { openActivity } from '#sandbox/events/running-activities';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import { offersOfEvent } from './offer-source';
import { showEventItems } from './show-event-items';
import { showEventTasks, showEventTiers } from './show-event-tasks';
import { showPacks } from './show-packs';

const outing = CmdActivityTypeEnum.sweepingDay;
/**
 * Goods list with a single entry, so that a reward can be checked as a plain difference in the
 * player's diamonds.
 */
const jade = (number: number) => [{ refId: Currency.diamonds, number }];

/** End time of the packs, in seconds. */
let endTime = 0;

/**
 * Pack 1 is free because it has no `goodsId`, and pack 3 is unlimited because it has no `count`.
 * The tiers stand in descending order and count 10 for each yuan, so 60 means 6 yuan. `info` is a
 * function, so packs requested later get the current `endTime`.
 */
const activities: Activities = {
  sweepingDay: {
    name: '清明踏青',
    days: 3,
    every: 1000,
    tables: {
      packRef: packs(
        [
          { refId: 1, count: 1, reward: jade(5) },
          { refId: 2, goodsId: 'pay_6', count: 1, reward: jade(60) },
          { refId: 3, goodsId: 'pay_30', reward: jade(300) },
        ],
        { info: () => ({ endTime }) },
      ),
      tierRef: tiers([
        { refId: 1, number: 300, reward: jade(30) },
        { refId: 2, number: 60, reward: jade(6) },
      ]),
      loginRef: tasks([
        {
          taskRefId: 1,
          name: '累计登录1天',
          finishCondition: { type: 'daysHere', target: 1 },
          reward: jade(1),
        },
      ]),
      wareRef: shopItems([
        {
          shopRefId: 1,
          name: '铜钱',
          item: [{ refId: Currency.gold, number: 100 }],
          price: jade(10),
          amount: 2,
        },
      ]),
    },
  },
};

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  game.payAtOnce();
  game.change(({ world }) => {
    // Keeps the other rules and replaces only the activities. This comes before `openActivity`,
    // which refers to the event by its key.
    world.rules = { ...world.rules, activities };
    openActivity(world, 'sweepingDay');
  });
});

/** Opens a page of the festival with one list. Returns a function that reads its rows. */
async function open(page: string, show: (view: Layer, list: List) => void): Promise<() => Component[]> {
  class Page extends GameLayerProxy {
    static override __cname = page;
    override getUrl = () => `ui://清明踏青/组件_清明踏青${page}`;
    override getUIClass = () =>
      class extends Layer {
        override enter(): void {
          // Runs inside `enter`, as the `show…` functions require, since they bind their listeners
          // to the view.
          show(this, this.com.tm('list', List));
        }
      };
  }
  const proxy = UIProxyMgr.instance.addUIProxy(Page);
  proxy.load();
  await screensSettled();
  await clock.pass(100);
  // Reads the rows anew on each call, because a reload can reorder them.
  return () => rowsOf(proxy.ui!.com);
}

class Layer extends GameLayer {}

it('sells the packs of an event and lists sold out ones last', async () => {
  const rows = await open('_新春礼包_列表', (view, list) =>
    showPacks(view, list, offersOfEvent(outing, 'packRef')),
  );
  const shown = () =>
    rows().map(row => [row.tm('btn_buy').text, row.tm('text_limitNum').text, row.tmc('已购买').selectedPage]);
  // The third limit is empty because `left` is `undefined` for a pack without `count`.
  expect(shown()).toEqual([
    ['免费', '限购1', '否'],
    ['6元', '限购1', '否'],
    ['30元', '', '否'],
  ]);
  const before = game.player.role.diamond;
  await tap(rows()[0].tm('btn_buy'));
  // The same index hits another pack: the free one is sold out after the first tap and has moved
  // to the end. Together they bring 5 + 60 = 65.
  await tap(rows()[0].tm('btn_buy'));
  expect(game.player.role.diamond).toBe(before + 65);
  expect(shown()).toEqual([
    ['30元', '', '否'],
    ['免费', '限购0', '是'],
    ['6元', '限购0', '是'],
  ]);
});

it('reloads the packs as soon as they end', async () => {
  endTime = clock.now / 1000 + 60;
  await open('_新春礼包_列表', (view, list) => showPacks(view, list, offersOfEvent(outing, 'packRef')));
  // Spied on only after the page has opened, so the first load isn't counted.
  const ask = vi.spyOn(DI.ModelMgr.ModelAct, 'cmdActivityRechargeInfoReqMsg');
  await clock.pass(55_000, 1000);
  expect(ask).not.toHaveBeenCalled();
  // 55 s and 15 s add up to 70 s, past the end at 60 s.
  await clock.pass(15_000, 1000);
  expect(ask).toHaveBeenCalledOnce();
});

it('pays rewards for charges, and opens the shop for more', async () => {
  const rows = await open('_新春累充', (view, list) => showEventTiers(view, list, outing, 'tierRef'));
  const shown = () =>
    rows().map(row => [row.tm('title').text, row.tm('text_progress').text, row.tmc('状态').selectedPage]);
  // The 6 yuan come from the pack bought in the first test: 60 paid reaches the tier of 60 but not
  // that of 300.
  expect(shown()).toEqual([
    ['累计充值6元', '6/6', '可领取'],
    ['累计充值30元', '6/30', '不可领取'],
  ]);
  await tap(rows()[0].tm('btn_get'));
  // The claimed tier moves to the end, so the unreached one for 30 yuan is now first, and the next
  // tap goes to its button.
  expect(shown().map(([, , state]) => state)).toEqual(['不可领取', '已领取']);
  const openVip = vi.spyOn(DI.CtrlMgr.CtrlVip, 'openVip').mockReturnValue();
  await tap(rows()[0].tm('btn_go'));
  expect(openVip).toHaveBeenCalledWith(1);
});

it('claims the reward of a task once, also if the player taps again before the list has reloaded', async () => {
  const rows = await open('_新春登录', (view, list) => showEventTasks(view, list, outing, 'loginRef'));
  const before = game.player.role.diamond;
  // Holds back the answer that would reload the list, so the second tap meets a row that still
  // looks claimable.
  const reload = holdAnswer('CmdActivityTaskInfoReqMsg');
  for (const _ of [1, 2]) await tap(rows()[0].tm('btn_get'));
  await reload();
  expect([game.player.role.diamond, game.tips]).toEqual([before + 1, []]);
  expect(rows()[0].tmc('状态').selectedPage).toBe('已领取');
});

it("sells the items of an event's shop", async () => {
  // Loaded first because `CtrlSage` is used below.
  await import('#features/Sage/index');
  const rows = await open('兑换_兑换商店', (view, list) => showEventItems(view, list, outing, 'wareRef'));
  const before = game.player.role.diamond;
  const window = DI.CtrlMgr.CtrlSage!.SageShopPurchase;
  const openWindow = async () => {
    await tap(rows()[0].tm('loader_res'));
    await clock.until(() => window.ui?.isEnter);
    return window.ui!.com;
  };
  await tap((await openWindow()).tm('btn_sure'));
  await clock.pass(400);
  expect(game.player.role.diamond).toBe(before - 10);
  expect(rows()[0].tm('text_limitNum').text).toBe('1/2');

  // The last piece is gone at once, although the list reloads later.
  await tap((await openWindow()).tm('btn_sure'));
  // The row still shows the old count here, yet the next tap must give the tip instead of opening
  // the dialog.
  expect(rows()[0].tm('text_limitNum').text).toBe('1/2');
  await tap(rows()[0].tm('loader_res'));
  expect([game.tips, window.isLoad]).toEqual([['已售完!'], false]);
});
