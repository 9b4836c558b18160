/*
 * Tests orders from placing to delivery, including vouchers, discount cards and the weekly expiry.
 * Before each test a new role enters a world with the usual rules, except that the offers of one
 * recharge type are replaced by a lock that the test can set. Packs and prices come from the
 * game's tables, and `place` and `pay` run the two halves of a purchase as separate changes of the
 * world.
 */
import { beforeEach, expect, it } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import { week } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole, messagesOf, type TestClient } from '#sandbox/core/test-client';
import { type OfferRules, offersOfKind } from '#sandbox/economy/offers';
import { mailsOf } from '#sandbox/mail/mails';
import { actionsSince } from '#sandbox/task/actions';
import { payByVouchers, payOrder, placeOrder } from './orders';

const { payVoucher, limitedVoucher } = Item;
const discountCard = 200378;
const [pack] = rows('rechargeTypeRef_3501').rows;
const idOf = (key: string) => getRow('payChannelRef', key, 'key').id;

const base = await rulesOf();
let rules: OfferRules;
let client: TestClient;

beforeEach(() => {
  rules = {};
  // The lock looks up `rules` when it is asked, so a test can change it after the client has
  // entered.
  const offers = {
    ...base.offers,
    [RechargeType.shopshifu]: { lock: (...asked: never) => rules.lock?.(...(asked as [never, never])) },
  };
  client = enterAsNewRole({ rules: { ...base, offers } });
});

/**
 * `extend` is merged last, so a test can replace the id or add a coupon. By default the order is
 * for the first pack of the table.
 */
const wanted = (goodsId: string, extend = {}) => ({
  goodsId: idOf(goodsId),
  linkId: '',
  extend: { rechargeType: RechargeType.shopshifu, id: String(pack.refId), ...extend },
});
const place = (order = wanted(pack.goodsId!)) => client.world.change(() => placeOrder(client.player, order));
const pay = (id: string) => client.world.change(() => payOrder(client.player, id));

it('refuses orders that are locked, sold out or name another product', () => {
  // The pack exists, but is sold as another product.
  expect(() => place(wanted('pay_6'))).toThrow('商品错误');
  expect(() => place(wanted(pack.goodsId!, { id: '1' }))).toThrow('配置不存在');
  const cheaper = wanted(pack.goodsId!, { coupon: discountCard });
  expect(() => place(cheaper)).toThrow('折扣券不足');
  client.world.change(() => client.player.gain({ refId: discountCard, number: 1 }));
  // Now the player owns the card, so the order gets past the check for it. It is still refused,
  // because it names the product of the full price.
  expect(() => place(cheaper)).toThrow('商品错误');
  rules.lock = () => '明日开启';
  expect(() => place()).toThrow('明日开启');
  rules.lock = undefined;
  // One purchase is enough to sell out this pack.
  pay(place());
  expect(() => place()).toThrow('已售罄');
});

it('delivers an order once, even if it is repeated or the player is offline', () => {
  const before = client.player.role.diamond;
  const first = place();
  client.reconnect();
  client.logIn();
  // An equal order that is still unpaid gets the same id, even after a new login.
  expect(place()).toBe(first);
  client.reconnect();
  // After reconnecting without a login, the player is taken from the world instead of the client.
  const [player] = client.world.allPlayers();
  client.world.change(() => payOrder(player, first));
  expect(() => client.world.change(() => payOrder(player, first))).toThrow('订单已支付或已失效');
  expect(player.role.diamond).toBe(
    before + pack.reward.find(({ refId }) => refId === Currency.diamonds)!.number,
  );

  // The player gets the receipt once, after the next login.
  client.logIn();
  // The first request must bring the receipt and the second none. Emptying `batches` makes each
  // round count only its own messages.
  for (const times of [1, 0]) {
    client.batches.length = 0;
    client.ask('CmdRechargeCustomerInfoReqMsg');
    const told = client.batches.flatMap(messagesOf).filter(({ name }) => name === 'CmdPayBC');
    expect(told.length).toBe(times);
  }
});

it('delivers an order whose payment arrives after a later order', () => {
  const { player } = client;
  // The second order has no pack in `extend`, so it buys the product itself. It is paid first, and
  // the earlier order must stay valid.
  const [first, second] = [place(), place({ ...wanted('pay_6'), extend: {} as never })];
  pay(second);
  const before = player.role.diamond;
  pay(first);
  expect(player.role.diamond).toBeGreaterThan(before);
  // Only the plain product appears here; the purchase of the pack isn't counted under its product.
  // The total below includes both.
  expect(client.ask('CmdProductInfoReqMsg').infos).toEqual([{ key: 'pay_6', payTimes: 1 }]);
  const { price } = getRow('payChannelRef', pack.goodsId!, 'key');
  // The total is in tenths of a yuan: 60 for the product of 6 yuan, plus the price of the pack,
  // which the table gives in hundredths.
  expect(client.ask('CmdRechargeCustomerInfoReqMsg').realRechargeNum).toBe(60 + price / 10);
});

it('refunds the price in vouchers if the pack is sold out when the payment arrives', () => {
  const { player } = client;
  // The different `linkId` makes this a second order; an equal one would only return the first id.
  // Both can be placed because the pack isn't sold until the first payment.
  const [first, second] = [place(), place({ ...wanted(pack.goodsId!), linkId: 'again' })];
  pay(first);
  const { price } = getRow('payChannelRef', pack.goodsId!, 'key');
  const before = [player.count(payVoucher), player.role.diamond];
  pay(second);
  // Vouchers are worth one yuan each, hence the division by 100. The diamonds must not change,
  // since the goods aren't delivered.
  expect([player.count(payVoucher), player.role.diamond]).toEqual([before[0] + price / 100, before[1]]);
  expect(mailsOf(player).map(({ title }) => title)).toContain('充值补偿');
});

it('counts money for vouchers once, when they are spent', () => {
  const { player } = client;
  const counted = () => [player.role.vipExp, actionsSince(player, 'recharge', 0)];
  pay(place(wanted('ticket_600', { rechargeType: RechargeType.Tick, id: '230201' })));
  // Buying vouchers adds nothing to either counter. Spending 6 of them below adds 60 to both, ten
  // per yuan.
  expect(counted()).toEqual([0, 0]);
  client.world.change(() => payByVouchers(player, { ...wanted('pay_6'), extend: {} }));
  expect(counted()).toEqual([60, 60]);
});

it('uses limited vouchers first, and applies a discount card', () => {
  const { player, world } = client;
  world.change(() => {
    for (const refId of [payVoucher, limitedVoucher]) player.gain({ refId, number: 4 });
    player.gain({ refId: discountCard, number: 1 });
  });
  world.change(() => payByVouchers(player, { ...wanted('pay_6'), extend: {} }));
  // Of the 6 vouchers due, 4 are limited and 2 ordinary, which leaves 2 of the 4 ordinary ones.
  expect([payVoucher, limitedVoucher].map(refId => player.count(refId))).toEqual([2, 0]);
  const before = player.count(payVoucher);
  const tickets = { rechargeType: RechargeType.Tick, id: '230203', coupon: discountCard };
  pay(place(wanted('ticket_6800', tickets)));
  expect(player.count(payVoucher) - before).toBeGreaterThanOrEqual(98);
  // The card is used up by the order.
  expect(player.count(discountCard)).toBe(0);
});

it('deletes limited vouchers at the end of the week', () => {
  // This test needs a clock that it can move, so it enters with a client of its own instead of the
  // shared one.
  let now = Date.UTC(2027, 0, 13, 4);
  const client = enterAsNewRole({ rules: base, now: () => now });
  const { player, world } = client;
  const ask = () => client.ask('CmdProductInfoReqMsg');
  world.change(() => player.gain({ refId: limitedVoucher, number: 4 }));
  // Stores the time with which the next request is compared. The vouchers must survive it.
  ask();
  expect(player.count(limitedVoucher)).toBe(4);
  now += week;
  ask();
  expect(player.count(limitedVoucher)).toBe(0);
  expect(mailsOf(player).map(({ title }) => title)).toContain('限时代金券到期');
});

it('counts the packs that limited vouchers can pay for', () => {
  const { player, world } = client;
  // A function, so that each count looks at the offers anew.
  const packs = () => offersOfKind(player, RechargeType.DailyFirstRecharge);
  const covered = [packs().countCovered()];
  world.change(() => player.gain({ refId: payVoucher, number: 100 }));
  covered.push(packs().countCovered());
  world.change(() => player.gain({ refId: limitedVoucher, number: 29 }));
  covered.push(packs().countCovered());
  const [first] = rows('rechargeTypeRef_1501').rows;
  world.change(() => packs().sell(first.refId));
  // In order: no vouchers cover nothing, 100 ordinary ones don't count, 29 limited ones cover one
  // pack, and once that pack is sold the count is 0 again.
  expect([...covered, packs().countCovered()]).toEqual([0, 0, 1, 0]);
});
