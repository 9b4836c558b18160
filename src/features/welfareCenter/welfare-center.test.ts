/*
 * Plays the welfare centre against a local game on a controlled clock. The tests share the game
 * and the controller that beforeAll sets up, move to a weekday with goTo, open the screen and tap
 * its components. They then compare the selected controller pages, the tips, the rewards and the
 * player's goods. The helpers look components up anew on each call, because the open page changes
 * during a test.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Item } from '#app/enum/goods';
import { CmdMailType, CmdRedPointType } from '#app/generated/enums';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { day } from '#sandbox/core/durations';
import { setBadge } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';
import { clock } from '#test/headless/clock';
import { openScreen, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import entries from './entry-welfare-center';
import type { CtrlWelfareCenter } from './index';
import { weekendAt } from './weekend';

/**
 * Ids of goods: the tasks pay out the first and the exchange page shows how many the player has;
 * Saturday's gift contains the second and the wheel uses it up.
 */
const [hebeiToken, blessing] = [201350, 201354];

/**
 * Read once while the module loads, before a test moves the clock. All days are counted from it.
 */
const friday = clock.now;

let game: LocalGame;
let ctrl: CtrlWelfareCenter;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['welfare-center', 'shop', 'rank', 'mail'] });
  // The modules must be loaded before the next line reads the controller from DI.
  await Promise.all([import('./index'), import('../gameCopy')]);
  ctrl = DI.CtrlMgr.CtrlWelfareCenter as CtrlWelfareCenter;
  game.payAtOnce();
});

/** Days after the first day, a Friday. The type of tasks changes on Wednesday. */
const [saturday, sunday, monday, wednesday] = [1, 2, 3, 5];

async function goTo(daysLater: number): Promise<void> {
  // Counted from the first Friday and not from the current time: goTo(1) followed by goTo(2) ends
  // on Sunday, not on Monday.
  clock.now = friday + daysLater * day;
  // Lets two seconds pass on the new day, so that work waiting on the clock can run before the
  // screens are checked.
  await clock.pass(2000);
  await screensSettled();
}

async function open(page?: eCARD_FUNCTION_TYPE): Promise<Component> {
  return openScreen(ctrl.WelfareCenterMain, page);
}

const slips = () => ctrl.WelfareCenterMain.ui!.com.tm('list', List).getChildAt(0) as Component;
/**
 * Finds hidden buttons as well, which lets the tests check that a tab is not visible.
 */
const slip = (name: string) => (slips().children as Component[]).find(({ text }) => text === name)!;
/**
 * Looks up the running tab on each call, so a component kept from before turnTo belongs to the
 * earlier page.
 */
const page = () => ctrl.WelfareCenterMain.ui!.runingTab!.com;
const stateOf = (com: Component) => com.tmc('状态').selectedPage;

async function turnTo(name: string): Promise<Component> {
  await tap(slip(name));
  return page();
}

/** Taps twice before the server can answer. */
const tapTwice = (key: UIObject) => Promise.all([tap(key), tap(key)]);

/** Returns the titles of the player's mails. */
async function letters(): Promise<string[]> {
  // The model's list is read only after this request, so that it includes mails sent since the
  // last one.
  await DI.ModelMgr.ModelMail.cmdMailListReqMsg(CmdMailType.common);
  return DI.ModelMgr.ModelMail.getEmailList().map(({ vo }) => vo.title);
}

/** Returns the ids of the goods that were shown last. */
const lastReward = () => game.rewards.at(-1)?.map(({ refId }) => refId);

it('signs in once a day, gives the gift again after a purchase, and opens a chest after three days', async () => {
  await open();
  // Looks at the first three days only; the states are read again on each call.
  const cells = () => rowsOf(page(), 'list_reward').slice(0, 3).map(stateOf);
  await tapTwice(page().tm('btn_sign'));
  expect(game.tips).toEqual([]);
  expect([stateOf(page()), cells()]).toEqual(['再领一次', ['再领一次', '未领取', '未领取']]);
  await tap(page().tm('btn_again'));
  // Still the one reward from signing in: without a purchase the button for a second gift pays
  // nothing.
  expect(game.rewards).toHaveLength(1);
  DI.CtrlMgr.CtrlTip.closePanelTip();
  await screensSettled();

  const product = DI.Ref.RefMgrpayChannelRef.getRefAll().find(({ reward }) => reward);
  await DI.ModelMgr.ModelPublicData.creatPayOrder(product, {});
  await screensSettled();
  // Emptied so that the count below covers only the repeated gift and nothing that the purchase
  // itself showed.
  game.rewards.length = 0;
  await tap(page().tm('btn_again'));
  expect(game.rewards).toHaveLength(1);
  expect([stateOf(page()), cells()]).toEqual(['已签到', ['已领取', '未领取', '未领取']]);

  // Friday's sign-in and these two make three, which is what the first chest needs.
  for (const today of [saturday, sunday]) {
    await goTo(today);
    expect(stateOf(page())).toBe('签到');
    await tap(page().tm('btn_sign'));
  }
  const chest = page().tm('com_top.box_1', Component);
  expect(stateOf(chest)).toBe('可领取');
  await tap(chest);
  expect(stateOf(chest)).toBe('已领取');
  expect(lastReward()).toEqual([Item.commonVoucher]);
});

it("Saturday's gift can be claimed until the weekend ends", async () => {
  await goTo(sunday);
  await open();
  const lanterns = (await turnTo('周末福利')).children.filter(({ name }) =>
    /^com_\d$/.test(name),
  ) as Component[];
  // On Sunday, Saturday's gift is still open, Sunday's is open too and Monday's is not yet.
  expect(lanterns.map(stateOf)).toEqual(['可领取', '可领取', '不可领取']);
  await tapTwice(lanterns[0].tm('btn_get'));
  await tap(lanterns[2].tm('btn_cannot_get'));
  expect(lanterns.map(stateOf)).toEqual(['已领取', '可领取', '不可领取']);
  expect(lastReward()).toContain(blessing);
  // The one tip comes from Monday's lantern, so the double tap on Saturday's caused none.
  expect(game.tips).toEqual(['不可领取']);
});

it('the wheel costs blessings, and the main prize goes to a player who bought the pack', async () => {
  await goTo(sunday);
  const pond = await open(eCARD_FUNCTION_TYPE.WeekendFish).then(page);
  // Indexes of the two controllers: [0, 0] before the purchase, [1, 0] after it and [1, 1] once
  // the winner is drawn.
  const shown = () => ['isBuy', 'isSettle'].map(name => pond.tmc(name).selectedIndex);
  expect(shown()).toEqual([0, 0]);
  await tap(pond.tm('btn_buy'));
  // Stands for the player closing the reward window after the purchase.
  DI.DIEvent.dispatchEvent(DIEventType.RewardGetClose);
  await screensSettled();
  expect([shown(), pond.tm('com_consume.lb_cost').text]).toEqual([[1, 0], '6']);

  game.rewards.length = 0;
  await tap(pond.tm('btn_showTip'));
  const wheel = UIMgr.instance.getAllRunning().at(-1)!;
  const draw = wheel.ui!.com.tm('btn_lottery');
  await tap(draw);
  // Comes while the first draw is still running, so it only produces the tip '抽奖中'.
  await tap(draw);
  expect(game.tips).toEqual(['抽奖中']);
  // Gives the draw time to finish; its reward is counted only after this.
  await clock.pass(1100);
  expect(game.rewards).toHaveLength(1);
  expect(game.player.count(blessing)).toBe(5);
  // Takes away the remaining 5 blessings, so that the next tap is refused for lack of them.
  game.change(player => player.pay({ refId: blessing, number: 5 }));
  await tap(draw);
  expect(game.tips).toEqual(['抽奖中', '赐福道具不足']);
  wheel.unload();

  clock.now = weekendAt(clock.now).drawing;
  // The clock was set directly, without goTo, so the page gets the result through this request.
  await DI.ModelMgr.ModelWelfareCenter.CmdStartWorkInfoReqMsg();
  await screensSettled();
  expect([shown(), pond.tm('lb_playerName').text]).toEqual([[1, 1], game.player.role.nickname]);
  expect(await letters()).toContain('周末锦鲤');
});

it("tasks give the exchange shop's currency, and the tasks rotate", async () => {
  await goTo(monday);
  // Three counted actions complete the first two tasks and leave the third at 3 of 6.
  game.change(player => countAction(player, 'CmdFastMainReqMsg', 3));
  await open();
  const tasks = await turnTo('征战先锋');
  const rows = () => rowsOf(tasks);
  expect(rows().map(stateOf).slice(0, 3)).toEqual(['可领取', '可领取', '不可领取']);
  expect(rows()[2].tm('lb_time').text).toBe('3/6次');
  await tap(rows()[0].tm('btn_get'));
  expect(game.player.count(hebeiToken)).toBe(5);

  const stall = await turnTo('河北庭柱');
  expect(stall.tm('lb_prop').text).toBe('5');
  await tap(stall.tm('btn_exchange'));
  const shop = UIMgr.instance.getAllRunning().at(-1)!;
  expect(shop.className).toBe('GameCopyExpeditionShop');
  // Takes 2 of the 5 tokens directly instead of buying something; the exchange page must then show
  // 3.
  game.change(player => player.pay({ refId: hebeiToken, number: 2 }));
  shop.unload();
  await screensSettled();
  expect(stall.tm('lb_prop').text).toBe('3');

  // The ranking is rewarded by mail.
  await goTo(wednesday);
  // Tasks and shop have both moved on by Wednesday: '征战先锋' gives way to '点金好礼', and '玉颜娇媚' is the
  // current shop.
  expect([!!slip('征战先锋').visible, slip('点金好礼').visible, slip('玉颜娇媚').visible]).toEqual([
    false,
    true,
    true,
  ]);
  // The page open until now, '河北庭柱', is no longer available, so the selection falls back to the
  // daily sign-in.
  expect([slip('周末福利').visible, slip('每日签到').tmc('选中').selectedPage]).toEqual([false, '是']);
  expect(await letters()).toContain('豪礼排行奖励');
});

it('midnight updates the tabs and keeps the open page if it is still available', async () => {
  // Day 11 is a Tuesday. The move to day 12 crosses into a Wednesday, when the tasks change.
  await goTo(wednesday + 6);
  await open();
  await turnTo('周卡');
  await goTo(wednesday + 7);
  await clock.pass(2000);
  await screensSettled();
  const shown = () => [slip('点金好礼').visible, slip('周卡').tmc('选中').selectedPage];
  // The old tasks are gone, while the weekly card, available on both days, stays selected.
  expect(shown()).toEqual([false, '是']);
});

it('the free weekly card gives a gift every day', async () => {
  await goTo(wednesday);
  await open();
  const card = await turnTo('周卡');
  expect(stateOf(card)).toBe('未激活');
  const key = card.tm('btn_buy');
  // The second tap comes after the activation and before the new state.
  const showSuccess = vi.spyOn(DI, 'showTipFW').mockImplementationOnce(text => {
    DI.showTip(text);
    key.emit('click');
  });
  await tap(key);
  showSuccess.mockRestore();
  // The two seconds that goTo lets pass are visible here: 6 days and 8 hours less 2 seconds.
  expect([stateOf(card), card.tm('lb_time').text]).toEqual(['未领取', '剩余: 6天07:59:58']);
  await tapTwice(card.tm('btn_get'));
  expect([stateOf(card), card.tm('lb_time').visible]).toEqual(['已领取', true]);
  // A single success tip proves that the second click did not activate the card again.
  expect(game.tips).toEqual(['激活成功']);
  await goTo(wednesday + 1);
  expect(stateOf(card)).toBe('未领取');
});

it("the sign-in for draws doesn't light the welfare centre's badge", () => {
  const lightsFor = (subType: number) => {
    game.change(player => {
      // Clears all badges first, so that the one set next decides the result.
      for (const badge of player.records.CmdRedPointVO.all()) badge.number = 0;
      setBadge(player, CmdRedPointType.welfare_monthsignin, 1, subType);
      player.pay({ refId: hebeiToken, number: player.count(hebeiToken) });
    });
    return entries.YUEQIANDAO.isLit();
  };
  // The same badge type lights the entry with subtype 0 and leaves it dark with subtype 1.
  expect([lightsFor(0), lightsFor(1)]).toEqual([true, false]);
});
