/*
 * Plays through the shops on a local game, from opening a tab to the dialog, the server's answer
 * and the player's goods. The helpers read the running tab anew on each call, so they follow a
 * change of shop. Tests set the balance they need before opening a shop, then check what is shown
 * as well as what the player owns.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { ShopPage2 } from '#app/enum/shop';
import { ItemFrom } from '#app/game/bag/item-from';
import { UIProxyMgr } from '#framework/ui/ui-proxy-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { hour } from '#sandbox/core/durations';
import { clock } from '#test/headless/clock';
import { agree, rowsOf } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlShop } from './index';
import { shopPages } from './shop-pages';

const { diamonds } = Currency;
const { rareVoucher } = Item;

let game: LocalGame;
let ctrl: CtrlShop;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['shop', 'loot'] });
  await Promise.all([import('./index'), import('../Sage/index'), import('../loot/index')]);
  // Taken after the imports above, which load the shop's controller.
  ctrl = DI.CtrlMgr.CtrlShop as CtrlShop;
});

async function openShop(page?: ShopPage2): Promise<Component> {
  ctrl.showLayerShopMain(page);
  await screensSettled();
  return shop();
}

/** Returns the open shop. */
const shop = (): Component => ctrl.ShopMain.getRunningTab()!.ui!.com;
/**
 * Keeps only rows that have a name label, so that the other helpers can read it without a check.
 */
const cells = () => rowsOf(shop()).filter(cell => cell.find('text_name'));

/**
 * Finds only items that have a cell at the moment; one further down must be scrolled to first.
 */
const cellOf = (name: string) => cells().find(cell => cell.tm('text_name').text === name)!;

/** Scrolls to the end, where items are sold out or need a higher VIP level. */
function lookAtLastWares(): void {
  const list = shop().tm('list', List);
  list.scrollToView(list.numItems - 1);
}

const wareNames = () => cells().map(cell => cell.tm('text_name').text);
const dialog = () => DI.CtrlMgr.CtrlSage!.SageShopPurchase.ui?.com as Component;

/** Taps an item on its price, since its picture opens the item's details. */
const tapWare = (cell: Component) => tap(cell.tm('loader_res'));

const tapKey = (name: string) => tap(dialog().tm(name));

describe('a purchase', () => {
  it('buys the selected amount and leaves the rest in the shop', async () => {
    game.setOwned(diamonds, 1000);
    await openShop();
    await tapWare(cellOf('招贤令'));
    expect(['lb_once', 'lb_num', 'btn_sure.lb_cost'].map(name => dialog().tm(name).text)).toEqual([
      '224',
      '1',
      '224',
    ]);
    // 1000 diamonds pay for four at 224 each, which is 896; a fifth would need 1120. So money, not
    // the limit of 5, sets the maximum here.
    await tapKey('btn_max');
    expect(dialog().tm('lb_num').text).toBe('4');
    // One less makes three, which cost 672 and leave 328.
    await tapKey('btn_less');
    const before = game.player.count(rareVoucher);
    await tapKey('btn_sure');
    expect(game.player.count(rareVoucher)).toBe(before + 3);
    expect(game.player.count(diamonds)).toBe(1000 - 3 * 224);
    expect(game.rewards.at(-1)).toEqual([{ refId: rareVoucher, number: 3 }]);
    expect(DI.CtrlMgr.CtrlSage!.SageShopPurchase.isLoad).toBe(false);
    expect(cellOf('招贤令').tm('text_limitNum').text).toBe('3/5');
    expect(shop().tm('text_resNum').text).toBe('328');
  });

  it('ends at the daily limit, which is reset at midnight', async () => {
    game.setOwned(diamonds, 5000);
    await openShop();
    await tapWare(cellOf('突破丹'));
    await tapKey('btn_max');
    await tapKey('btn_sure');
    // A sold-out item moves to the end of the list, so it has to be scrolled into view before it
    // can be tapped again.
    lookAtLastWares();
    expect(wareNames().at(-1)).toBe('突破丹');
    await tapWare(cellOf('突破丹'));
    expect(game.tips).toEqual(['已售完!']);
    await game.nextDay();
    // After the reset the item is available again and back near the start.
    shop().tm('list', List).scrollToView(0);
    expect(cellOf('突破丹').tm('text_limitNum').text).toBe('0/10');
  });

  it.each([
    ['money', '招贤令', '元宝不足无法购买!', false],
    ['a VIP level', '玄铁之精', 'vip等级不足无法购买!', true],
    ['a level', '四星武将碎片', '等级不足无法购买!', false],
  ])('is refused to a player without %s', async (_lack, ware, reason, isLast) => {
    // Too little for the first case, where one item costs 224.
    game.setOwned(diamonds, 100);
    await openShop();
    // The item that needs a VIP level is sorted behind the available ones.
    if (isLast) lookAtLastWares();
    await tapWare(cellOf(ware));
    // The reason must be the only tip, and the purchase dialog must not have opened.
    expect([game.tips, DI.CtrlMgr.CtrlSage!.SageShopPurchase.isLoad]).toEqual([[reason], false]);
  });

  it.each([
    ['more than there are', { shopRefId: 1001, number: 6 }],
    ['what the player may not have', { shopRefId: 1011, number: 1 }],
    ['less than one', { shopRefId: 1001, number: -1 }],
    ['a ware of another shop', { shopRefId: 5003, number: 1 }],
  ])('is refused by the server for %s', async (_what, ware) => {
    game.setOwned(diamonds, 10_000);
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    // Sends the request directly, because the dialog wouldn't offer these amounts and items. This
    // way the server's own checks are tested.
    const answer = await ModelGameCopyExpedition.CmdShopPurchaseReqMsg(1, ware.shopRefId, ware.number);
    expect([answer, game.player.count(diamonds)]).toEqual([undefined, 10_000]);
  });
});

describe('the street', () => {
  // Takes the cases from `shopPages`, so a shop added there is tested too.
  it.each(shopPages.map(({ pageName, shopPage2 }) => [pageName, shopPage2] as const))(
    'sells in %s',
    async (_name, page) => {
      // The shop is opened once to learn its key, and with it the currency, and again after the
      // player has received that currency. Opening by page also reaches the shop whose sign
      // refuses taps.
      await openShop(page);
      const { shopKey } = ctrl.ShopMain.getRunningTab() as unknown as { shopKey: string };
      const currency = DI.Ref.RefMgrshopLabelRef.getRef('key', shopKey)!.shopLabelRef;
      game.setOwned(currency, 500_000);
      await openShop(page);
      const before = game.player.count(currency);
      await tapWare(cells()[0]);
      await tapKey('btn_sure');
      // Prices differ between shops, so the test only requires that something was paid.
      expect(game.player.count(currency)).toBeLessThan(before);
      expect(game.tips).toEqual([]);
    },
  );

  it("remembers the last shop of each row; closed shops can't be opened", async () => {
    await openShop(ShopPage2.TianTi);
    const street = ctrl.ShopMain.ui!.com;
    const child = (list: string, index: number) => street.tm(`${list}.list`, List).getChildAt(index);
    const chosen = () => shop().tm('title').text;
    // The first row hasn't been used yet, so it opens its default shop.
    await tap(child('com_tabBtnList', 0));
    expect(chosen()).toBe('道具商城');
    // The fourth sign is the closed shop: the tip appears and the shop before it stays.
    await tap(child('com_shopBtnList', 3));
    expect([chosen(), game.tips]).toEqual(['道具商城', ['该商店暂未开放']]);
    // Back in the second row, the shop from the start of the test is selected again.
    await tap(child('com_tabBtnList', 1));
    expect(chosen()).toBe('天梯商城');
  });

  it('closes when the player goes to the function that earns its currency', async () => {
    // `void` keeps the callback from returning the assigned number.
    game.change(({ role }) => void (role.level = 40));
    await openShop(ShopPage2.DuoBao);
    await tap(shop().tm('loader_resIcon'));
    const { com } = UIProxyMgr.instance.getUIProxy(ItemFrom)!.ui!;
    await tap((com.tm('list', List).children[0] as Component).tm('btn_goto'));
    await screensSettled();
    // The target has opened and the street has closed, although nothing closed it explicitly.
    expect([DI.CtrlMgr.CtrlLoot!.loot.isLoad, ctrl.ShopMain.isLoad]).toEqual([true, false]);
  });
});

describe('a refresh', () => {
  const key = () => shop().tm('btn_refresh');

  it('is free at first, then needs a confirmation and a rising price', async () => {
    game.setOwned(diamonds, 1000);
    await openShop(ShopPage2.WuJiang);
    const first = wareNames();
    // Both of these refreshes are free, as the unchanged balance below shows. The third has a
    // price of 20.
    await tap(key());
    await tap(key());
    expect(wareNames()).not.toEqual(first);
    expect([key().tmc('免费').selectedPage, key().tm('title').text]).toEqual(['否', '20刷新']);
    expect(game.player.count(diamonds)).toBe(1000);

    // The tap alone costs nothing; the 20 diamonds go only once the question is answered.
    await tap(key());
    expect(game.player.count(diamonds)).toBe(1000);
    expect(await agree()).toBe('是否消耗20元宝刷新？');
    expect(game.player.count(diamonds)).toBe(980);

    // Moves the clock four hours ahead, then lets two more seconds pass so that the timed reload
    // can run and show the free refresh.
    clock.now += 4 * hour;
    await clock.pass(2000);
    await screensSettled();
    expect(key().tmc('免费').selectedPage).toBe('是');
  });

  it('is not paid after midnight, when the shop has new items', async () => {
    game.setOwned(diamonds, 1000);
    await openShop(ShopPage2.DuoBao);
    // This shop asks even when the refresh is free, so the question is still open when the day
    // changes.
    await tap(key());
    await game.nextDay();
    const items = wareNames();
    // Agreeing to the outdated question must only give a tip and leave the new items in place.
    await agree();
    expect([game.tips, wareNames()]).toEqual([['商品已刷新'], items]);
  });

  it('offers each item once, so buying the maximum buys one', async () => {
    const souls = DI.Ref.RefMgrshopLabelRef.getRef('key', 'monster')!.shopLabelRef;
    game.setOwned(souls, 10_000);
    await openShop(ShopPage2.WuJiang);
    await tapWare(cells()[0]);
    // The maximum is one although the player could pay for more, so the purchase must go through
    // without a tip.
    await tapKey('btn_max');
    await tapKey('btn_sure');
    expect([game.tips, DI.CtrlMgr.CtrlSage!.SageShopPurchase.isLoad]).toEqual([[], false]);
    expect(game.player.count(souls)).toBeLessThan(10_000);
  });
});
