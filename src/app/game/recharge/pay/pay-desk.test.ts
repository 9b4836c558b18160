/*
 * Runs whole purchases through `creatPayOrder()`, with a local order service and a mock of the
 * payment channel. A purchase with money places an order, pays it at the channel and ends when the
 * confirmation arrives, which happens only when a test calls `receive()`. Purchases with vouchers
 * skip the channel. All tests share one player, so what he owns carries over, and they either
 * compare with an earlier count or rely on their order.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import '#framework/net/http';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { SdkPayParam } from '#app/game/sdk/sdk-pay-param';
import type { TipParams } from '#app/game/tip/proxy-tip';
import { frames } from '#platform/time/time';
import { payOrder } from '#sandbox/recharge/orders';
import { LocalGame } from '#test/net/local-game';
import { serveLocally } from '#test/net/local-services';
import type { Offer } from './offer';

const { payVoucher, limitedVoucher } = Item;
/**
 * Discount card that lowers the price in `buyTickets()` from 98 to 68.
 */
const card = 200378;

let game: LocalGame;
/** Mock answers of the order service. */
const answers: Record<string, () => unknown> = {};
/** Mock of the channel: every payment succeeds at once. */
const pay = vi.fn<(order: SdkPayParam) => void>(({ orderid }) => {
  // Pays in the world of the server only. The client learns of it with the next delivery of
  // messages.
  game.player.world.change(() => payOrder(game.player, orderid));
});
const refreshed = vi.fn();
const asked: TipParams[] = [];

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['vip'] });
  serveLocally(game.player.world, answers);
  const { ModelAccount, ModelPublicData } = DI.ModelMgr;
  await ModelPublicData.init();
  DI.SDKMgr.getSDK().pay = pay;
  ModelAccount.setUserInfo({ openId: String(game.player.accountId) });
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showPanelTip').mockImplementation(question => void asked.push(question));
  // The event comes with a message when a payment is confirmed, and without one when it ends
  // otherwise. Only the latter counts as a refresh.
  DI.Net.addEvent('CmdPayBC', refreshed, message => message || refreshed());
});

beforeEach(() => DI.ModelMgr.ModelPublicData.afterEnterGame());

afterEach(async () => {
  await DI.ModelMgr.ModelPublicData.exit();
  // A mock answer left here would also meet the orders of the next test.
  delete answers['/pay/order'];
  asked.length = 0;
  // Forgets the calls but keeps the implementations, which later tests still need.
  vi.clearAllMocks();
});

function offer(key = 'pay_68'): Offer {
  return DI.Ref.RefMgrpayChannelRef.getRef('key', key)!;
}

/** Buys an offer without vouchers. */
function buyWithMoney(key?: string): Promise<void> {
  return DI.ModelMgr.ModelPublicData.creatPayOrder(offer(key), {}, undefined, undefined, true, false);
}

/** Buys vouchers, which a discount card makes cheaper. */
function buyTickets(): Promise<void> {
  const extend = { rechargeType: RechargeType.Tick, id: '230203' };
  const { ModelPublicData } = DI.ModelMgr;
  return ModelPublicData.creatPayOrder(offer('ticket_9800'), extend, undefined, undefined, true, false);
}

/** Delivers all pending server messages. */
function receive(): void {
  game.change(() => {});
}

/**
 * Waits for the next question and removes it. A purchase can't be awaited for this, as it is
 * itself waiting for the player's answer.
 */
async function question(): Promise<TipParams> {
  while (!asked.length) await new Promise(resolve => setImmediate(resolve));
  return asked.pop()!;
}

it('handles one payment at a time and grants the goods on confirmation', async () => {
  const before = game.player.count(Currency.diamonds);
  // Not awaited, so that the second purchase meets the first one still running.
  const buying = buyWithMoney();
  await buyWithMoney();
  expect(game.tips).toEqual(['充值正在处理中，请稍后']);
  await buying;
  expect(pay).toHaveBeenCalledOnce();
  expect(pay.mock.calls[0][0]).toMatchObject({ price: 68, payRefId: 'pay_68', linkId: 'pay_68' });
  // The channel has been paid, but the purchase stays open until the confirmation is delivered.
  expect(DI.ModelMgr.ModelPublicData.payFinish).toBe(false);

  receive();
  expect(DI.ModelMgr.ModelPublicData.payFinish).toBe(true);
  // The first purchase is doubled.
  expect(game.player.count(Currency.diamonds)).toBe(before + 1360);
  expect(game.rewards).toHaveLength(1);
});

it('ends after a timeout without confirmation, and refreshes the screens', async () => {
  await buyWithMoney();
  // The two steps add up to 10010, so the limit must lie between 9990 and that.
  frames.turn(9990);
  expect(refreshed).not.toHaveBeenCalled();
  frames.turn(20);
  expect([refreshed.mock.calls.length, DI.ModelMgr.ModelPublicData.payFinish]).toEqual([1, true]);
  // Delivers the late confirmation, so that it isn't still pending in the next test.
  receive();
});

// A refused order shows the service's own text. An accepted one whose message has a `code` other
// than 1 can't be read as an order and brings a general text, and no answer at all is handled as
// an exception.
it.each([
  ['the order service refuses', () => ({ status: 0, error: '余额不足' }), '余额不足'],
  ['it says why in the order itself', () => ({ status: 1, message: '{"code":2}' }), '创建订单异常'],
  ['nobody answers', () => undefined, '创建订单异常.creatPayOrder exception error'],
])('shows an error and ends at once when %s', async (_case, answer, text) => {
  answers['/pay/order'] = answer;
  await buyWithMoney();
  expect(game.tips).toEqual([text]);
  expect(pay).not.toHaveBeenCalled();
  // No frames were turned, so the end doesn't come from the timeout.
  expect([refreshed.mock.calls.length, DI.ModelMgr.ModelPublicData.payFinish]).toEqual([1, true]);
});

it('offers vouchers if there are enough, limited ones included', async () => {
  const buy = () => DI.ModelMgr.ModelPublicData.creatPayOrder(offer('pay_6'));
  // 5 vouchers don't cover the price of 6, so no question is asked and the channel is paid.
  game.gain({ refId: payVoucher, number: 5 });
  await buy();
  expect([asked.length, pay.mock.calls.length]).toEqual([0, 1]);
  receive();

  // Now 5 + 4 = 9 cover it. The limited ones go first: 4 of them and 2 others are charged, which
  // leaves 3 and 0.
  game.gain({ refId: limitedVoucher, number: 4 });
  const buying = buy();
  const { tip, rightCallback } = await question();
  expect(tip).toContain('6个代金券');
  rightCallback?.();
  await buying;
  receive();
  // Still the one call from the purchase with money.
  expect(pay).toHaveBeenCalledOnce();
  expect([payVoucher, limitedVoucher].map(refId => game.player.count(refId))).toEqual([3, 0]);
});

it('keeps the vouchers if the event ends while the player chooses how to pay', async () => {
  game.gain({ refId: payVoucher, number: 9 });
  const owned = () => [payVoucher, limitedVoucher].map(refId => game.player.count(refId));
  const before = owned();
  // No event with this id is running, so the order is turned down after the player has chosen
  // vouchers.
  const extend = { rechargeType: RechargeType.Activity, id: 'ended', subId: 1, jsonName: 'packs' };
  const buying = DI.ModelMgr.ModelPublicData.creatPayOrder(offer('pay_6'), extend);
  (await question()).rightCallback?.();
  await buying;
  receive();
  expect([owned(), game.tips, DI.ModelMgr.ModelPublicData.payFinish]).toEqual([before, ['活动已结束'], true]);
});

it('charges vouchers once when the answer to the order is lost', async () => {
  game.gain({ refId: payVoucher, number: 30 });
  // Counts both kinds, since either can be charged.
  const owned = () => game.player.count(payVoucher) + game.player.count(limitedVoucher);
  const start = owned();
  const buy = async () => {
    const buying = DI.ModelMgr.ModelPublicData.creatPayOrder(offer('pay_6'));
    (await question()).rightCallback?.();
    await buying;
    receive();
    return start - owned();
  };
  const { fetch } = globalThis;
  // Lets the request reach the service and then fails, so the order is carried out although the
  // client sees an error.
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    await fetch(...request);
    throw new TypeError('Failed to fetch');
  });
  expect(await buy()).toBe(6);
  vi.stubGlobal('fetch', fetch);
  // Still 6 in total: the repeated purchase is recognised as the one already carried out, and the
  // player is told so.
  expect(await buy()).toBe(6);
  expect(game.tips).toEqual([
    '创建订单异常.creatPayOrder exception error',
    '上次购买已成功，未重复扣除代金券',
  ]);
  expect(DI.ModelMgr.ModelPublicData.payFinish).toBe(true);
  // Once that is settled, the next purchase counts as a new one, and 6 more are charged.
  expect(await buy()).toBe(12);
});

it('cancels the purchase if the player leaves the game before he answers', async () => {
  const { ModelPublicData } = DI.ModelMgr;
  game.gain({ refId: payVoucher, number: 9 });
  const buying = ModelPublicData.creatPayOrder(offer('pay_6'));
  const { rightCallback } = await question();
  // Leaving ends the purchase while its question is still open. The late tap on its button must
  // not charge anything.
  await ModelPublicData.exit();
  expect(ModelPublicData.payFinish).toBe(true);
  const owned = game.player.count(payVoucher);
  rightCallback?.();
  await buying;
  expect(game.player.count(payVoucher)).toBe(owned);
});

it('offers a discount card from the bag', async () => {
  game.gain({ refId: card, number: 2 });
  const vouchers = game.player.count(payVoucher);
  // The right button uses the card and pays 68, the left one keeps it and pays the full 98.
  for (const [answer, price] of [
    ['rightCallback', 68],
    ['leftCallback', 98],
  ] as const) {
    const buying = buyTickets();
    const asked = await question();
    expect(asked.tip).toContain('满减券');
    asked[answer]?.();
    await buying;
    expect(pay).toHaveBeenLastCalledWith(expect.objectContaining({ price }), undefined, undefined);
    receive();
  }
  // One of the two cards is used. The discount doesn't reduce the goods: both purchases bring
  // their 98 vouchers, and 18 come on top.
  expect([game.player.count(card), game.player.count(payVoucher)]).toEqual([1, vouchers + 98 + 18 + 98]);

  const buying = buyTickets();
  // Closing the question is neither yes nor no: it cancels the purchase, and the channel stays at
  // its two calls.
  (await question()).closeCallback?.();
  await buying;
  expect([pay.mock.calls.length, DI.ModelMgr.ModelPublicData.payFinish]).toEqual([2, true]);
});
