/*
 * Tests the purchase window in a local game: the maximum amount, refusals, a double tap, closing
 * at midnight, activity items and opening by id. The game is entered once for all tests, so the
 * player's goods and the `purchases` mock carry over from one to the next; tests that depend on a
 * certain sum set it first. `open` loads the window and waits for the screens to settle before it
 * returns the component.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency, Item } from '#app/enum/goods';
import type { ActivityShopData, ShopItemState } from '#app/widgets/trade/shop-item';
import type { Component } from '#platform/ui/component';
import { clock } from '#test/headless/clock';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import type { CtrlSage } from './index';

const { diamonds } = Currency;
const { rareVoucher } = Item;
const voucher = 1001;

let game: LocalGame;
let ctrl: CtrlSage;
const purchases = vi.fn();

beforeAll(async () => {
  game = await LocalGame.enter({
    features: ['shop'],
    handlers: {
      CmdActivityShopPurchaseReqMsg(_player, request) {
        purchases(request);
        // Answers with a single item instead of a list, the form in which activities report a
        // purchase. The `soldNum` of 2 fits the amount that the activity test buys.
        return { shops: { shopRefId: request.shopRefId, discount: 100, soldNum: 2, sellOut: false } };
      },
    },
  });
  // Importing the bundle registers the controller, so it can be read from `DI.CtrlMgr` only
  // afterwards.
  await import('./index');
  ctrl = DI.CtrlMgr.CtrlSage as CtrlSage;
});

async function open(offer: ShopItemState | ActivityShopData): Promise<Component> {
  ctrl.SageShopPurchase.load(offer);
  await screensSettled();
  return ctrl.SageShopPurchase.ui?.com as Component;
}

const offered = { shopRefId: voucher, discount: 80, soldNum: 0, sellOut: false };

// The figures fit a price of 224 each, which the last test reads. 560 / 224 is 2.5, rounded down
// to 2. 50,000 would pay for 223, but with 2 sold the limit leaves 3. 100 doesn't pay for one, yet
// the window still shows 1.
it.each([
  ['money', 560, 0, '2'],
  ['the limit', 50_000, 2, '3'],
  ['the minimum of one', 100, 0, '1'],
])('the maximum amount is set by %s', async (_what, owned, soldNum, most) => {
  game.setOwned(diamonds, owned);
  const window = await open({ ...offered, soldNum });
  await tap(window.tm('btn_max'));
  expect(window.tm('lb_num').text).toBe(most);
});

it("refuses a purchase that the player can't pay for", async () => {
  game.setOwned(diamonds, 100);
  const window = await open(offered);
  await tap(window.tm('btn_sure'));
  expect([game.tips, ctrl.SageShopPurchase.isLoad]).toEqual([['元宝不足无法购买!'], true]);
});

it('sends one purchase on a double tap, and updates the item before its shop reloads', async () => {
  game.setOwned(diamonds, 10_000);
  // A copy, because the window writes the new state into the offer it was given, and other tests
  // share `offered`.
  const item = { ...offered };
  const window = await open(item);
  const before = game.player.count(rareVoucher);
  // Not awaited, so that the second tap comes while the first purchase is still under way.
  void tap(window.tm('btn_sure'));
  await tap(window.tm('btn_sure'));
  expect([game.player.count(rareVoucher), item.soldNum]).toEqual([before + 1, 1]);
});

it('closes at midnight, when shops change their items', async () => {
  await open(offered);
  await game.nextDay();
  expect(ctrl.SageShopPurchase.isLoad).toBe(false);
});

it('does not open for an item that no table has', async () => {
  // `shopRef` has no row with this id, so `init` unloads the window at once.
  await open({ ...offered, shopRefId: 999_999 });
  expect(ctrl.SageShopPurchase.isLoad).toBe(false);
});

it('sells items of activities, and notifies their screens after it has closed', async () => {
  game.setOwned(diamonds, 1000);
  const heard: string[] = [];
  const { BACK_SERVER_SHOP_PURCHASE_INFO, EXPEDITION_SHOP_PURCHASE_INFO } = DIEventType;
  const owner = {};
  // The two events differ in their second argument: this one passes an object with `number`, the
  // other the count itself. The × in the second handler keeps them apart in `heard`.
  DI.DIEvent.addEvent(BACK_SERVER_SHOP_PURCHASE_INFO, owner, (_answer, { number }) =>
    heard.push(`${number}`),
  );
  DI.DIEvent.addEvent(EXPEDITION_SHOP_PURCHASE_INFO, owner, (_answer, count) => heard.push(`×${count}`));
  const refShop = {
    shopRefId: 7,
    name: '招贤令',
    price: [{ refId: diamonds, number: 100 }],
    item: [{ refId: rareVoucher, number: 1 }],
    amount: 0,
  };
  const cmdShopVO = { shopRefId: 7, discount: 100, soldNum: 0, sellOut: false };
  const window = await open({ actId: 'fair', refName: 'newYearShopExchangeRef', cmdShopVO, refShop });
  // Raises the amount from 1 to 2, the number that the request and both events must carry.
  await tap(window.tm('btn_more'));
  await tap(window.tm('btn_sure'));
  const request = { activityId: 'fair', jsonName: 'newYearShopExchangeRef', shopRefId: 7, number: 2 };
  // The mock is not reset between tests. Earlier purchases don't count, because ordinary shop
  // items are bought with a different request.
  expect(purchases).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(request));
  expect(ctrl.SageShopPurchase.isLoad).toBe(false);
  // The window is already closed here, while the events may take until this time has passed on the
  // test clock.
  await clock.pass(300);
  expect(heard).toEqual(['2', '×2']);
});

it('opens for a single item by its id', async () => {
  const { ModelShop } = DI.ModelMgr;
  expect(await ModelShop.showSageShopPurchase(999_999)).toBe(false);
  expect(await ModelShop.showSageShopPurchase(voucher)).toBe(true);
  await screensSettled();
  expect(ctrl.SageShopPurchase.ui!.com.tm('lb_once').text).toBe('224');
});
