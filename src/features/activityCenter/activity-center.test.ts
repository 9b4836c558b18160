/*
 * Plays through the tabs of the activity center on one local game: opening, daily packs, flash
 * sale, weekly packs, single packs with the week offer, and payment gifts. The game is shared and
 * never reset, so levels, purchases, tips and rewards carry over from one test to the next, and
 * the tests depend on their order. The short helpers look up the screen afresh on each call,
 * because buying, reopening and a new day can change which rows are there.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { CmdMailType } from '#app/generated/enums';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { offersOfKind } from '#sandbox/economy/offers';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ActivityCenterPage } from './activity-center-main';
import type { CtrlActivityCenter } from './index';

let game: LocalGame;
let ctrl: CtrlActivityCenter;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['activity-center', 'mail'] });
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlActivityCenter!;
  game.payAtOnce();
});

const hub = () => ctrl.ActivityCenterMain.ui!;
const page = () => hub().runingTab!.com;
const keys = () => rowsOf(hub().com);
const nameOf = (key: Component) => key.tmc('类型').selectedPage;
const chosen = () => nameOf(keys().find(key => key.tmc('select').selectedPage === 'yes')!);
const rows = () => rowsOf(page());

/**
 * Closes an open screen before loading it again, so that the requested page is applied by a new
 * init. Returns the component of the running tab, not of the whole screen.
 */
async function open(toPage?: ActivityCenterPage): Promise<Component> {
  if (ctrl.ActivityCenterMain.isLoad) hub().unload();
  await screensSettled();
  await ctrl.showLayerActivityCenterMain(toPage);
  await screensSettled();
  return page();
}

it('opens on the requested page, and lists the flash sale only from its level on', async () => {
  await open(ActivityCenterPage.FlashSale);
  // The flash sale is hidden at the starting level, so the request for it falls back to the first
  // listed page.
  expect([chosen(), keys().map(nameOf)]).toEqual([
    '秒杀礼包',
    ['秒杀礼包', '日礼包', '周礼包', '月礼包', '连冲豪礼'],
  ]);
  await open(ActivityCenterPage.WeekGift);
  expect(chosen()).toBe('周礼包');
  game.change(player => {
    player.role.level = 15;
  });
  // WeekCard has no tab, so this shows the fallback again, which is the flash sale now that level
  // 15 lists it.
  await open(ActivityCenterPage.WeekCard);
  expect(chosen()).toBe('限时抢购');
});

it('sells daily packs up to their limit, and others on the next day', async () => {
  await open(ActivityCenterPage.DayGift);
  const [first] = rows();
  const goods = () => rowsOf(rows()[0], 'list_item').map(cell => cell.tmc('超值').selectedPage);
  expect([first.tm('text_limitNum').text, first.tm('btn_buy').text]).toEqual(['限购2', '6元']);
  expect(goods()).toEqual(['有', '无', '无', '无']);
  const before = game.player.count(Currency.diamonds);
  await tap(first.tm('btn_buy'));
  expect(rows()[0].tm('text_limitNum').text).toBe('限购1');
  await tap(rows()[0].tm('btn_buy'));
  // Two purchases of the 6元 pack give 120 diamonds together.
  expect(game.player.count(Currency.diamonds) - before).toBe(120);
  // The sold out pack has moved to the end, so the 30元 pack is now first.
  expect([rows()[0].tm('btn_buy').text, rows().at(-1)!.tmc('已购买').selectedPage]).toEqual(['30元', '是']);

  const { ModelAct } = DI.ModelMgr;
  const roundOf = async () => (await ModelAct.requestCmdRechargeTypeInfo(601))!.info.round;
  const today = await roundOf();
  await game.nextDay();
  // The new day brings the first pack back and changes the round.
  expect([rows()[0].tm('btn_buy').text, (await roundOf()) === today]).toEqual(['6元', false]);
});

it('shows the next tab of the flash sale before its level, and sold out packs last', async () => {
  game.change(player => {
    player.role.level = 24;
  });
  const com = await open(ActivityCenterPage.FlashSale);
  const labels = () => rowsOf(com, 'list_tab');
  // At level 24 one tab is open, and the next one is listed with its level, 25.
  expect(labels().map(label => label.tm('title').text)).toEqual(['筑基礼包', '驯兽礼包']);
  await tap(labels()[1]);
  expect(game.tips).toEqual(['25级开放']);

  const names = () => rows().map(row => row.tm('文本_礼包名称').text);
  const [first, second] = names();
  await tap(rows()[0].tm('按钮_购买'));
  // Buying the first pack uses up its limit of one, so it drops to the end and the second moves
  // up.
  expect([names()[0], names().at(-1)]).toEqual([second, first]);
  expect(rows().at(-1)!.tm('文本_限购').text).toBe('每日限购1个(1/1)');
  // The sold out pack is now the last row, so it is scrolled into view before the tap.
  page()
    .tm('list', List)
    .scrollToView(names().length - 1);
  await screensSettled();
  await tap(rows().at(-1)!.tm('按钮_购买'));
  expect(game.tips.at(-1)).toBe('购买次数上限');
  await game.nextDay();
  expect(names()[0]).toBe(first);

  game.change(player => {
    player.role.level = 25;
  });
  await screensSettled();
  await tap(labels()[1]);
  // At level 25 the second tab opens, and a third is listed as the next one.
  expect([labels().length, names()[0]]).toEqual([3, '灵兽小礼']);
});

it('gives a free pack every week', async () => {
  await open(ActivityCenterPage.WeekGift);
  expect(rows()[0].tm('btn_buy').text).toBe('免费');
  await tap(rows()[0].tm('btn_buy'));
  // Counts rewards since the start of the file, so an earlier test that adds one would break this.
  expect(game.rewards).toHaveLength(1);
  expect([rows()[0].tm('btn_buy').text, rows().at(-1)!.tmc('已购买').selectedPage]).toEqual(['30元', '是']);
});

it('warns before the purchase of a single pack, and starts the packs for a week tomorrow after one', async () => {
  const com = await open(ActivityCenterPage.SeckillGift);
  const gift = () => [com.tmc('免费礼包').selectedPage, com.tm('btn_gift').tmc('红点').selectedPage];
  expect(gift()).toEqual(['未领取', '有']);
  // Two taps at once must give one reward, which shows as a single tip.
  await Promise.all([tap(com.tm('btn_gift')), tap(com.tm('btn_gift'))]);
  expect([gift(), game.tips]).toEqual([['已领取', '无'], ['领取成功！']]);

  await tap(com.tm('btn_1'));
  await agree();
  const shown = () => ['已购买', '品项1', '品项2'].map(name => com.tmc(name).selectedPage);
  // Only the first single pack is sold; the week offer is still open today.
  expect(shown()).toEqual(['否', '已购买', '未购买']);
  await tap(com.tm('btn_buy'));
  await agree();
  expect([shown(), com.tm('text_desc').text]).toEqual([['是', '已购买', '未购买'], '买6天送1天']);

  const letters = async () => {
    await DI.ModelMgr.ModelMail.cmdMailListReqMsg(CmdMailType.common);
    return DI.ModelMgr.ModelMail.getEmailList().filter(({ vo }) => vo.title === '七日礼包').length;
  };
  expect(await letters()).toBe(0);
  await game.nextDay();
  // Delivery starts on the next day: one letter has come, both items count as bought, and six days
  // remain.
  expect([shown(), com.tm('text_desc').text, await letters()]).toEqual([
    ['是', '已购买', '已购买'],
    '剩余6天',
    1,
  ]);
  // Single packs cannot be bought while the week is being delivered.
  expect(() => offersOfKind(game.player, RechargeType.Seckill).open(401_101)).toThrow('七日礼包发放中');
  // These are days two to eight after the purchase. The letters stop at seven, and on the eighth
  // day everything is on sale again.
  for (let days = 0; days < 7; days++) await game.nextDay();
  expect([shown(), await letters()]).toEqual([['否', '未购买', '未购买'], 7]);
});

it('rewards days with a payment, and restarts when all gifts are claimed', async () => {
  await open(ActivityCenterPage.SequenceRechargeGift);
  const claimable = () => rows().filter(row => row.tmc('状态').selectedPage === '可领取');
  const charge = async () => {
    const product = DI.Ref.RefMgrpayChannelRef.getRef('key', 'pay_30');
    await DI.ModelMgr.ModelPublicData.creatPayOrder(product, {});
    await screensSettled();
  };
  // Measured instead of assumed to be 0, because purchases in earlier tests may already count as a
  // day with a payment.
  const before = claimable().length;
  await charge();
  await charge();
  // Two payments on the same day unlock one gift, not two.
  expect(claimable()).toHaveLength(before + 1);

  // One payment a day fills up to seven gifts. If before is 0, the loop runs six times, after the
  // day already paid above.
  for (let days = before + 1; days < 7; days++) {
    await game.nextDay();
    await charge();
  }
  for (let taken = 0; taken < 7; taken++) {
    // The order stays 1 until the last of the seven gifts is taken, and then becomes 2 with
    // nothing left to claim.
    expect(DI.ModelMgr.ModelAct.getCmdAccumulativeDayInfoRspMsg!.order).toBe(1);
    await tap(claimable()[0].tm('btn_get'));
  }
  expect(game.rewards.length).toBeGreaterThanOrEqual(7);
  expect([DI.ModelMgr.ModelAct.getCmdAccumulativeDayInfoRspMsg!.order, claimable()]).toEqual([2, []]);
});
