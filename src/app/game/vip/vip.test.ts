/*
 * Plays through the VIP screens against a local game with payments that succeed at once, and
 * checks what the components show. All tests share one game and one player, and nothing is reset
 * between them, so their order matters: the gift test needs the level that the first test's
 * payments reached. Where a test spends or gains something, it compares with a balance read just
 * before. Helpers such as `openVip` wait until the screens have settled before anything is read.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { day } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { ExtraVip } from './extra-vip';
import { VipMain } from './vip-main';

const { payVoucher } = Item;

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['vip'] });
  game.payAtOnce();
});

/**
 * Returns the root component of the open screen. The page numbers are those of `VipPage`: 0
 * privileges, 1 top-ups, 2 vouchers.
 */
async function openVip(page: 0 | 1 | 2): Promise<Component> {
  DI.CtrlMgr.CtrlVip.openVip(page);
  await screensSettled();
  return UIProxyMgr.instance.getUIProxy(VipMain)!.ui!.com;
}

it('the first top-up counts double and raises the VIP level', async () => {
  const vip = await openVip(1);
  // A function, so that each use reads the row as it is now, since a payment redraws the list.
  const product = () => rowsOf(vip, 'com_R.list')[1];
  const shown = () => [
    vip.tm('lb_vipLvNow').text,
    vip.tm('lb_useMoney').text,
    product().tmc('首充').selectedIndex,
  ];
  expect(shown()).toEqual(['0', '6', 0]);
  // A pack at the same price doesn't use up the bonus of the first top-up.
  const card = { refId: PrivilegeType.TianXuanTeQuan, goodsId: 'pay_30' };
  DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.Privilege, card);
  await screensSettled();
  // The pack lifts the player to level 2 with 68 yuan missing to the next, yet the page of `首充`
  // stays 0: the top-up itself still counts as unbought.
  expect(shown()).toEqual(['2', '68', 0]);
  const before = game.player.role.diamond;
  await tap(product().tm('btn_recharge'));
  expect(game.player.role.diamond).toBe(before + 600);
  // The top-up takes 30 off the missing amount, 68 to 38, and now the first purchase is used up.
  expect(shown()).toEqual(['2', '38', 1]);
  await tap(product().tm('btn_recharge'));
  // The second purchase adds 330, against 600 for the first: 600 + 330 = 930.
  expect(game.player.role.diamond).toBe(before + 930);
});

it('each level has a gift, which players can buy from that level on', async () => {
  const vip = await openVip(0);
  const key = vip.tm('com_L.btn_buy');
  // The index of the marked step equals the level, as the list starts at level 0.
  const level = () => rowsOf(vip, 'com_L.list_vip').findIndex(step => step.tmc('选中').selectedIndex === 1);
  // The player is at level 2 by now, but the gift of level 0 is the first one not yet bought, so
  // it is selected.
  expect([level(), key.tm('money').text]).toEqual([0, '免费']);
  await tap(key);
  expect(vip.tm('com_L').tmc('礼包状态').selectedIndex).toBe(1);
  await tap(rowsOf(vip, 'com_L.list_vip')[1]);
  const price = Number(key.tm('money').text);
  const before = game.player.role.diamond;
  await tap(key);
  expect(game.player.role.diamond).toBe(before - price);

  await tap(rowsOf(vip, 'com_L.list_vip')[5]);
  expect([level(), key.enabled]).toEqual([5, false]);
  const { ModelRecharge } = DI.ModelMgr;
  // Calls the request directly, past the disabled button: level 5 is too high and gift 1 is
  // already bought. Neither may cost diamonds.
  for (const refused of [5, 1]) await ModelRecharge.cmdVipBuyGiftReqMsg(refused);
  expect([game.player.role.diamond, ModelRecharge.checkBuyGiftById(5)]).toEqual([before - price, false]);

  DI.CtrlMgr.CtrlVip.closeVip();
  await screensSettled();
  const steps = rowsOf(await openVip(0), 'com_L.list_vip');
  // A newly opened screen chooses afresh. Gifts 0 and 1 are gone, so level 2 is the first with one
  // left.
  expect(steps.findIndex(step => step.tmc('选中').selectedIndex === 1)).toBe(2);
});

it('at the highest level there is no next level', async () => {
  const vip = await openVip(0);
  // Enough experience to pass every level at once; 15 is the last one.
  game.gain({ refId: Currency.vipExperience, number: 500_000 });
  expect([vip.tm('lb_vipLvNow').text, vip.tmc('满级').selectedIndex]).toEqual(['15', 1]);
});

it('the first vouchers bring a bonus, and unlock others', async () => {
  const vip = await openVip(2);
  const tickets = () => rowsOf(vip, 'com_P.list');
  const titles = () => tickets().map(row => row.tm('文本_标题').text);
  const before = game.player.count(payVoucher);
  await tap(tickets()[0].tm('按钮_购买'));
  await tap(tickets()[0].tm('按钮_购买'));
  // The first purchase gives 6 vouchers and 1 as a bonus, the second only 6.
  expect(game.player.count(payVoucher)).toBe(before + 6 + 1 + 6);
  expect(titles()).not.toContain('代金券*648');
  await tap(tickets()[3].tm('按钮_购买'));
  // A virtual list only has rows for what is in view, so the unlocked voucher at the end can't be
  // found without scrolling.
  vip.tm('com_P.list', List).scrollPane.setPosY(9999, false);
  await screensSettled();
  expect(titles()).toContain('代金券*648');
});

it('the personal service is for players who have paid enough, but everybody gets its daily gift', async () => {
  const { serverGameConfig } = DI.ModelMgr.ModelPublicData.serverBackstageData;
  Object.assign(serverGameConfig, { rootChannelName: 'neiwang' });
  const open = async (paid: number) => {
    DI.ModelMgr.ModelRecharge.trueRechargeNum = paid;
    DI.CtrlMgr.CtrlVip.openExtraVip();
    await screensSettled();
    return UIProxyMgr.instance.getUIProxy(ExtraVip)!.ui!.com;
  };
  const close = async () => {
    UIProxyMgr.instance.getUIProxy(ExtraVip)!.unload();
    await screensSettled();
  };
  // One below the limit: 1999 keeps the code hidden and 2000, further down, shows it. The tip
  // states that limit as 200 yuan.
  const steward = await open(1999);
  expect([game.tips, steward.tmc('二维码').selectedPage]).toEqual([['累计充值200元激活'], '隐藏']);
  const before = game.player.role.diamond;
  await tap(steward.tm('btn_box'));
  // The second tap must add nothing, so the gain stays at 50.
  await tap(steward.tm('btn_box'));
  expect([game.player.role.diamond, steward.tm('btn_box').tmc('状态').selectedPage]).toEqual([
    before + 50,
    '已领取',
  ]);
  await close();
  // Moving the clock on by a day makes the box claimable again.
  clock.now += day;
  const tomorrow = await open(2000);
  expect([tomorrow.tmc('二维码').selectedPage, tomorrow.tm('btn_box').tmc('状态').selectedPage]).toEqual([
    '显示',
    '可领取',
  ]);
});
