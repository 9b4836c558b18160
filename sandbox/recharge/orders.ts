import { Currency, Item } from '#app/enum/goods';
import { RechargeType } from '#app/enum/recharge';
import type { CmdPay } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Body } from '#framework/proto/messages';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Refusal, refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import type { GoodsList } from '#sandbox/economy/goods';
import { offersOfKind } from '#sandbox/economy/offers';
import { followActivities, packsOf } from '#sandbox/events/running-activities';
import { sendLetter } from '#sandbox/mail/letters';
import { inYuan } from '#sandbox/recharge/yuan';
import { actionsOn, countAction } from '#sandbox/task/actions';

const { payVoucher, limitedVoucher } = Item;

/** What a client orders: an offer, and the product that pays for it. */
export interface Order {
  /** The `id` of the product in `payChannelRef`. */
  readonly goodsId: number;
  readonly linkId: string;
  readonly sdkName?: string;
  readonly extend: {
    /** The kind of the offer; nothing for who buys the product itself. */
    readonly rechargeType?: string;
    readonly id?: string;
    readonly subId?: number | string;
    /** The table of an event that the offer stands in. */
    readonly jsonName?: string;
    /** The card that makes it cheaper. */
    readonly coupon?: number;
  };
}

/** Hands over what was ordered, and gives its goods. */
type Sale = () => GoodsList;

/**
 * The orders that wait for their payment. Channels may confirm one when the player has long ordered something else: what he
 * has paid for comes all the same.
 */
const openOrders = playerState('openOrders', () => [] as { id: string; order: Order }[]);
/** Of those that nobody pays for, the oldest are forgotten. */
const keptOrders = 100;

/**
 * How often a player has paid for each product by itself. Offers at the same price don't count: they would use up what
 * the first time brings.
 */
export const payments = playerState('payments', () => ({}) as Record<string, number>);

/** Writes an order, unless the player can't have what it names. The same order again is still the same one. */
export function placeOrder(player: Player, order: Order): string {
  saleOf(player, order);
  const orders = openOrders(player);
  const known = orders.find(open => JSON.stringify(open.order) === JSON.stringify(order));
  if (known) return known.id;
  const id = `${player.id}-${player.world.newId()}`;
  orders.push({ id, order });
  orders.splice(0, orders.length - keptOrders);
  return id;
}

/** What a channel says of money that it has taken. */
interface Payment {
  readonly orderId: string;
  /** The product and its price in yuan. Channels that had them from the order itself name neither. */
  readonly productId?: string;
  readonly amount?: number;
}

/** A channel confirms a payment. Nothing is delivered for another product or another price than the order's. */
export function confirmPayment(world: World, { orderId, productId, amount }: Payment): void {
  const player = world.findPlayer(Number(orderId.split('-')[0])) ?? refuse('角色不存在');
  const order = findOpen(player, orderId);
  const isSame =
    (productId === undefined || [order.linkId, String(order.goodsId)].includes(productId)) &&
    (amount === undefined || amount === inYuan(productOf(order)));
  if (!isSame) refuse('支付与订单不符');
  payOrder(player, orderId);
}

/** The money for an order has come in. */
export function payOrder(player: Player, id: string): void {
  const order = findOpen(player, id);
  const orders = openOrders(player);
  orders.splice(
    orders.findIndex(open => open.id === id),
    1,
  );
  const tenths = inYuan(productOf(order)) * 10;
  player.role.cumulativeCharge += tenths;
  countAction(player, 'rechargeRMB', tenths);
  const sell = openSaleOf(player, order);
  if (sell) deliver(player, order, id, sell);
  else hand(player, order, id, refund(player, order));
}

function findOpen(player: Player, id: string): Order {
  return openOrders(player).find(open => open.id === id)?.order ?? refuse('订单已支付或已失效');
}

/** Nothing when the player can't have the offer any more. */
function openSaleOf(player: Player, order: Order): Sale | undefined {
  try {
    return saleOf(player, order);
  } catch (error) {
    if (error instanceof Refusal) return undefined;
    throw error;
  }
}

/** The money is taken, so the player has the whole price in vouchers. */
function refund(player: Player, order: Order): GoodsList {
  const number = Math.ceil(inYuan(productOf(order)));
  const content = `主公亲启：<br/>付款到账时，所购商品已售罄或已结束。现以${number}张代金券如数补偿，已存入行囊。`;
  sendLetter(player, { title: '充值补偿', content });
  return [{ refId: payVoucher, number }];
}

/** The last orders that vouchers paid for, by the numbers that the clients gave them. */
const voucherOrders = playerState('voucherOrders', () => [] as { orderNumber: string; id: string }[]);
const maxVoucherOrders = 20;

/**
 * Vouchers pay at once.
 *
 * @param orderNumber - the client's own number: an order that comes again, since its answer was lost, isn't paid again
 */
export function payByVouchers(player: Player, order: Order, orderNumber?: string): string {
  const orders = voucherOrders(player);
  const known = orders.find(paid => paid.orderNumber === orderNumber);
  if (known) return known.id;
  const [{ refId, number }] = productOf(order).gmConsume ?? refuse('不能使用代金券');
  const limited = Math.min(player.count(limitedVoucher), number);
  player.pay([
    { refId: limitedVoucher, number: limited },
    { refId, number: number - limited },
  ]);
  const id = String(player.world.newId());
  deliver(player, order, id, saleOf(player, order));
  if (orderNumber) orders.push({ orderNumber, id });
  orders.splice(0, orders.length - maxVoucherOrders);
  return id;
}

const productOf = ({ goodsId }: Order): RefRow<'payChannelRef'> => getRow('payChannelRef', goodsId, 'id');

/**
 * Books what was ordered, and hands it over. Vouchers bring no experience before they pay for something, nor do they count
 * as charged: the same money would count twice.
 */
function deliver(player: Player, order: Order, orderId: string, sell: Sale): void {
  const { vipExp } = productOf(order);
  const goods = sell();
  if (!order.extend.rechargeType) {
    const bought = wantedProduct(order);
    payments(player)[bought] = (payments(player)[bought] ?? 0) + 1;
  }
  countAction(player, 'recharge', vipExp);
  player.gain({ refId: Currency.vipExperience, number: vipExp });
  hand(player, order, orderId, goods);
}

/** Gives the player his goods, and only then tells the client. */
function hand(player: Player, order: Order, orderId: string, goods: GoodsList): void {
  const { extend, linkId, sdkName } = order;
  const product = productOf(order);
  const reward = player.gain(goods);
  followActivities(player);
  const cmdPay = { orderId, queryId: orderId, goodsId: product.key, linkId, payTime: player.world.seconds };
  const receipt = { ...cmdPay, extend: JSON.stringify(extend), sdkSimpleName: sdkName, reward };
  if (player.connection) player.push('CmdPayBC', { cmdPay: receipt });
  else receipts(player).push(receipt);
}

/** What was paid while the player was away: some hosts put the game to sleep for a payment. */
const receipts = playerState('receipts', () => [] as Body<CmdPay>[]);

/** Tells a player who is back what has come meanwhile. */
export function showReceipts(player: Player): void {
  for (const cmdPay of receipts(player).splice(0)) player.push('CmdPayBC', { cmdPay });
}

/** What an order names, to be handed over. The request is refused when the player can't have it. */
function saleOf(player: Player, order: Order): Sale {
  const { coupon } = order.extend;
  if (coupon && !player.count(coupon)) refuse('折扣券不足');
  const sell = offerIn(player, order);
  return () => {
    if (coupon) player.pay({ refId: coupon, number: 1 });
    return sell();
  };
}

/**
 * Hands over the offer that an order names, when it is called. An order is refused for what is closed or sold out, and
 * for a product that belongs to another offer.
 */
function offerIn(player: Player, order: Order): Sale {
  const { rechargeType, id, subId, jsonName } = order.extend;
  const wanted = wantedProduct(order);
  if (!rechargeType) {
    const goods = goodsOf(player, getRow('payChannelRef', wanted, 'key'));
    return () => goods;
  }
  const isOfEvent = rechargeType === RechargeType.Activity;
  const offers = isOfEvent ? packsOf(player, id, jsonName) : offersOfKind(player, rechargeType);
  const { refId, goodsId } = offers.open(Number(isOfEvent ? subId : id));
  if (goodsId !== wanted) refuse('商品错误');
  return () => offers.sell(refId);
}

/** The `key` of the product that the player gets. With a discount card he pays for a cheaper one. */
function wantedProduct(order: Order): string {
  const { key } = productOf(order);
  const { coupon } = order.extend;
  if (!coupon) return key;
  const { currentGoodsId, originalGoodsId } = getRow('itemRechargeCardRef', coupon);
  return currentGoodsId === key ? originalGoodsId : refuse('商品错误');
}

/** What a product brings by itself. There is more the first time. */
function goodsOf(player: Player, { key, reward, timesReward }: RefRow<'payChannelRef'>): GoodsList {
  if (!reward) refuse('商品错误');
  return [...reward, ...(timesReward?.[payments(player)[key] ? 2 : 1] ?? [])];
}

/** Whether a player has paid anything on a day, be it for vouchers or with them. */
export function hasPaidOn(player: Player, date: number): boolean {
  return ['recharge', 'rechargeRMB'].some(action => actionsOn(player, action, date) > 0);
}
