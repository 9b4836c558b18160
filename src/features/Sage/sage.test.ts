/*
 * Plays through the hall's screens against a local game: summons by camp, the odds preview, hero
 * swaps, the shop and its records. One game is entered for the whole file, so what a test changes
 * stays for the next ones. Tests therefore set the amounts they depend on, and undo mocks and
 * limits that would disturb others. They tap components as a player would, then check the labels,
 * the tips and the goods owned.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Component } from '#platform/ui/component';
import { clock } from '#test/headless/clock';
import { rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { holdAnswer } from '#test/net/hold-answer';
import { LocalGame } from '#test/net/local-game';
import type { CtrlSage } from './index';

const { sageCoins } = Currency;
const [voucher, essence] = [200011, 200012];
const { guanYu, huangYueying } = HeroId;

let game: LocalGame;
let ctrl: CtrlSage;
const showItemFrom = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['sage', 'summon', 'shop'] });
  // The import of `CtrlSage` above is type-only and vanishes at run time; this one loads the
  // module before `ctrl` is read.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlSage as CtrlSage;
  // The stub records which item was asked for and opens no window.
  vi.spyOn(DI.CtrlMgr.CtrlBag, 'showItemFrom').mockImplementation(showItemFrom);
  game.change(({ role }) => Object.assign(role, { level: 30, maxMonsterCount: 200 }));
});

const owned = (refId: number) => game.player.count(refId);

/**
 * Opens the hall and returns the component of the running tab. The summon tab counts as the
 * default; for 转换 the swap tab's button is tapped first.
 */
async function openHall(page = '招将'): Promise<Component> {
  ctrl.SageMain.load();
  await screensSettled();
  if (page === '转换') await tap(hall().tm('com_page.btn_convert'));
  return ctrl.SageMain.getRunningTab()!.ui!.com;
}

/**
 * Looks the interface up at each call, so it also works after the hall was unloaded and loaded
 * again.
 */
const hall = () => ctrl.SageMain.ui!.com;

describe('summons by camp', () => {
  it('give a hero of the selected camp, and coins for the shop', async () => {
    game.setOwned(voucher, 9);
    game.setOwned(sageCoins, 0);
    // Replaces the reward display, so the goods passed to it can be checked directly.
    const showDrawn = vi.spyOn(DI.ModelMgr.ModelSummon, 'showDrawn').mockResolvedValue();
    const page = await openHall();
    await tap(page.tm('btn_camp2'));
    expect([hall().tmc('阵营').selectedPage, page.tm('btn_ten.lb_cost').text]).toEqual(['蜀国', '10']);

    await tap(page.tm('btn_one'));
    const [[points, drawn]] = showDrawn.mock.lastCall!;
    expect(points).toEqual({ refId: sageCoins, number: 20 });
    // The hundreds digit of the id is the camp, for heroes and fragments alike. The shop's
    // fragment 900301 shows it: 900301 / 100 rounds down to 9003, and 9003 % 10 is camp 3.
    expect(Math.floor(drawn.refId / 100) % 10).toBe(2);
    expect([owned(voucher), owned(sageCoins)]).toEqual([8, 20]);

    await tap(page.tm('btn_ten'));
    // Ten draws need 10 vouchers and 8 are left, so nothing is spent.
    expect([game.tips, owned(voucher)]).toEqual([['聚义令不足！'], 8]);
    expect(showItemFrom).toHaveBeenLastCalledWith(voucher);

    game.setOwned(voucher, 10);
    await tap(page.tm('btn_ten'));
    const [goods] = showDrawn.mock.lastCall!;
    // One entry for the coins plus ten drawn goods make 11. The 220 coins are 20 from the single
    // draw and 200 from these ten.
    expect([goods.length, goods[0], owned(sageCoins)]).toEqual([11, { refId: sageCoins, number: 200 }, 220]);
    showDrawn.mockRestore();
  });

  it('allow ten draws with few free hero slots, as most of them give fragments', async () => {
    game.setOwned(voucher, 10);
    // Leaves 9 free slots, one less than ten heroes would take.
    game.change(({ role, records }) => (role.maxMonsterCount = records.CmdMonsterVO.size + 9));
    const page = await openHall();
    await tap(page.tm('btn_ten'));
    expect(owned(voucher)).toBe(0);
    // Later tests gain heroes in the same game, so the limit goes back up.
    game.change(({ role }) => (role.maxMonsterCount = 200));
  });

  it.each([
    [{ piece: 2, full: 5 }, '4星武将(武将掉落概率2%,碎片掉落概率5%)'],
    [{ piece: 2 }, '4星武将(武将掉落概率2%)'],
    [{}, '4星武将()'],
  ])('show the odds of a pool: %o', async (rate, text) => {
    await DI.Ref.preload('poolPreviewRef');
    // The real row has to be read before `getRef` is mocked. The mock then returns this row with
    // the case's `rate`, whatever key is asked for.
    const row = DI.Ref.RefMgrpoolPreviewRef.getRef(['poolRefId', 'star'], 2001, 4)!;
    vi.spyOn(DI.Ref.RefMgrpoolPreviewRef, 'getRef').mockReturnValue({ ...row, rate });
    ctrl.SageRewardPreview.load({ poolInfoType: 4, sort: 1 });
    await screensSettled();
    expect(ctrl.SageRewardPreview.ui!.com.tm('lb_star4').text).toBe(text);
    vi.mocked(DI.Ref.RefMgrpoolPreviewRef.getRef).mockRestore();
  });
});

describe('a hero swap', () => {
  beforeEach(() => {
    // Leaves the team's heroes and one new Guan Yu and Huang Yueying. Heroes in a team are locked
    // and sort last, so these two take rows 0 and 1.
    game.change(player => {
      const heroes = player.records.CmdMonsterVO;
      // The starting heroes are in the team.
      const inTeam = player.records.CmdFormationVO.get(FormationType.main).monsters.map(
        place => place.monsterUniqueId,
      );
      for (const hero of heroes.all()) {
        if (!inTeam.includes(hero.monsterUniqueId)) heroes.delete(hero.monsterUniqueId);
      }
      player.gain([guanYu, huangYueying].map(refId => ({ refId, number: 1 })));
    });
    game.setOwned(essence, 100);
  });

  const state = (page: Component) => page.tmc('状态').selectedPage;
  /** The team may have a hero of the same kind, so this takes the last one. */
  const heroOf = (refId: number) =>
    game.player.records.CmdMonsterVO.all().findLast(({ monsterRefId }) => monsterRefId === refId);

  it('previews the new hero, even after the hall was closed', async () => {
    // Level 30 differs from a newly gained hero's, so the last check can tell that the swap keeps
    // the level.
    game.change(() => Object.assign(heroOf(guanYu)!, { level: 30 }));
    const { monsterUniqueId } = heroOf(guanYu)!;
    let page = await openHall('转换');
    expect(page.tm('btn_swap').visible).toBe(false);
    await tap(rowsOf(page)[0]);
    expect(page.tm('com_left.lb_name').text).toBe('关羽');
    await tap(page.tm('btn_swap'));
    // The preview itself costs the essence: 100 - 50 leaves 50, before the swap is confirmed.
    expect([state(page), owned(essence)]).toEqual(['2', 50]);
    const name = page.tm('com_right.lb_name').text;

    // The pending preview has to survive this. `page` is assigned again below, as the old
    // component belongs to the unloaded screen.
    ctrl.SageMain.unload();
    await screensSettled();
    page = await openHall('转换');
    expect([state(page), page.tm('com_right.lb_name').text]).toEqual(['2', name]);
    await tap(page.tm('btn_sure'));
    // The swap changes the hero's `monsterRefId` but not his unique id, so he is still found by
    // the id noted at the start.
    const hero = game.player.records.CmdMonsterVO.get(monsterUniqueId);
    expect(DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId)).toMatchObject({
      name,
      initialStar: 5,
    });
    expect([hero.level, hero.star, state(page), game.tips]).toEqual([30, 5, '1', ['置换成功']]);
  });

  it('can be cancelled, without a refund', async () => {
    const page = await openHall('转换');
    await tap(rowsOf(page)[1]);
    await tap(page.tm('btn_swap'));
    await tap(page.tm('btn_cancel'));
    // Huang Yueying's preview costs 20, and cancelling leaves the essence at 80.
    expect([state(page), game.tips, owned(essence)]).toEqual(['1', ['取消成功'], 80]);
    expect(heroOf(huangYueying)).toBeDefined();
  });

  it('shows the hero that it was requested for, even if the player selects another one meanwhile', async () => {
    const page = await openHall('转换');
    await tap(rowsOf(page)[0]);
    // Holds back the answer until `answer()` is called, so the other hero can be selected between
    // request and answer.
    const answer = holdAnswer('CmdMonsterSwapPreviewReqMsg');
    await tap(page.tm('btn_swap'));
    await tap(rowsOf(page)[1]);
    expect(page.tm('com_left.lb_name').text).toBe('黄月英');
    await answer();
    expect([state(page), page.tm('com_left.lb_name').text]).toEqual(['2', '关羽']);
    // A pending preview outlives the screen, so it is cancelled here to keep it out of the next
    // test.
    await tap(page.tm('btn_cancel'));
  });

  it('is refused for locked heroes and without enough essence', async () => {
    // One less than the 50 that Guan Yu's swap costs.
    game.setOwned(essence, 49);
    game.change(() => Object.assign(heroOf(huangYueying)!, { isLock: true }));
    const page = await openHall('转换');
    await tap(rowsOf(page)[0]);
    await tap(page.tm('btn_swap'));
    expect([game.tips, showItemFrom.mock.lastCall]).toEqual([['聚义精华不足！'], [essence]]);
    const [, locked] = rowsOf(page);
    expect(locked.tmc('状态').selectedPage).toBe('锁定');
    await tap(locked);
    // Tapping a locked hero opens the notice and leaves the earlier selection in place.
    expect([ctrl.SageNotice.isLoad, page.tm('com_left.lb_name').text]).toEqual([true, '关羽']);
  });
});

describe('the shop of the hall', () => {
  it('sells fragments by camp, and records purchases along with summons', async () => {
    // Exactly the price of the first offer, and too little for the third: the purchase below
    // brings the coins to 0.
    game.setOwned(sageCoins, 120);
    ctrl.SageShop.load('sage');
    await screensSettled();
    const shop = ctrl.SageShop.ui!.com;
    await tap(shop.tm('btn_camp3'));
    const letters = rowsOf(shop);
    const nameOf = (letter: Component) => letter.tm('lb_name').text;
    expect(letters.map(nameOf)).toEqual(['周泰碎片', '甘宁碎片', '周瑜碎片', '大乔碎片', '孙尚香碎片']);
    await tap(letters[2].tm('lb_name'));
    expect(game.tips).toEqual(['贤士令不足无法购买!']);
    await tap(letters[0].tm('lb_name'));
    await tap(ctrl.SageShopPurchase.ui!.com.tm('btn_sure'));
    expect(game.rewards).toContainEqual([{ refId: 900301, number: 10 }]);
    expect([owned(sageCoins), shop.tm('lb_money').text]).toEqual([0, '0']);

    await tap(shop.tm('btn_record'));
    const record = ctrl.SageSummonRecord.ui!.com;
    const lines = () => rowsOf(record).flatMap(day => rowsOf(day).map(line => line.tm('lb_text').text));
    expect(lines()[0]).toMatch(/^\d\d:\d\d 兑换了四星紫色武将\[color=#ff4e4e\]周泰碎片\[\/color\]$/);
    const all = lines().length;
    await tap(record.tm('tg_purchase'));
    // Unticking purchases removes one line, the purchase above; summons of earlier tests stay.
    expect([lines().length, lines().every(line => line.includes('招募了'))]).toEqual([all - 1, true]);
    await tap(record.tm('tg_summon'));
    // With both toggles off the list is emptied at once, without a request.
    expect(lines()).toEqual([]);
    await clock.pass(100);
  });
});
