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
import { sendMail } from '#sandbox/mail/mails';
import { inYuan } from '#sandbox/recharge/yuan';
import { actionsOn, countAction } from '#sandbox/task/actions';

const { payVoucher, limitedVoucher } = Item;

/** An order: an offer and the product that pays for it. */
export interface Order {
  /** `id` of the product in `payChannelRef`. */
  readonly goodsId: number;
  readonly linkId: string;
  readonly sdkName?: string;
  readonly extend: {
    /** The kind of offer. Missing if the player buys the product itself. */
    readonly rechargeType?: string;
    readonly id?: string;
    readonly subId?: number | string;
    /** Table of an event that contains the offer. */
    readonly jsonName?: string;
    /** Id of a discount card. */
    readonly coupon?: number;
  };
}

/** Sells the ordered offer and returns its goods. */
type Sale = () => GoodsList;

/** Unpaid orders. A channel may confirm a payment after the player has placed other orders. */
const openOrders = playerState('openOrders', () => [] as { id: string; order: Order }[]);
/** Maximum number of unpaid orders. The oldest are deleted. */
const maxOrders = 100;

/**
 * Number of purchases of each product by itself, which decides about the bonus for the first purchase. Offers at the
 * same price don't count.
 */
export const payments = playerState('payments', () => ({}) as Record<string, number>);

/**
 * Places an order and returns its id. An identical unpaid order keeps its id. Refuses offers that the player can't buy.
 */
export function placeOrder(player: Player, order: Order): string {
  saleOf(player, order);
  const orders = openOrders(player);
  const known = orders.find(open => JSON.stringify(open.order) === JSON.stringify(order));
  if (known) return known.id;
  const id = `${player.id}-${player.world.newId()}`;
  orders.push({ id, order });
  orders.splice(0, orders.length - maxOrders);
  return id;
}

/** A payment that a channel confirms. */
interface Payment {
  readonly orderId: string;
  /** Product and price in yuan. Missing for channels that read them from the order itself. */
  readonly productId?: string;
  readonly amount?: number;
}

/** Processes a payment. Refuses it if the product or the price differs from the order. */
export function confirmPayment(world: World, { orderId, productId, amount }: Payment): void {
  const player = world.findPlayer(Number(orderId.split('-')[0])) ?? refuse('角色不存在');
  const order = findOpen(player, orderId);
  const isSame =
    (productId === undefined || [order.linkId, String(order.goodsId)].includes(productId)) &&
    (amount === undefined || amount === inYuan(productOf(order)));
  if (!isSame) refuse('支付与订单不符');
  payOrder(player, orderId);
}

/** Delivers a paid order, or refunds it if the offer is no longer available. */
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
  else giveGoods(player, order, id, refund(player, order));
}

function findOpen(player: Player, id: string): Order {
  return openOrders(player).find(open => open.id === id)?.order ?? refuse('订单已支付或已失效');
}

/** Returns `undefined` if the player can no longer buy the offer. */
function openSaleOf(player: Player, order: Order): Sale | undefined {
  try {
    return saleOf(player, order);
  } catch (error) {
    if (error instanceof Refusal) return undefined;
    throw error;
  }
}

/** Returns vouchers for the whole price and informs the player by mail. */
function refund(player: Player, order: Order): GoodsList {
  const number = Math.ceil(inYuan(productOf(order)));
  const content = `主公亲启：<br/>付款到账时，所购商品已售罄或已结束。现以${number}张代金券如数补偿，已存入行囊。`;
  sendMail(player, { title: '充值补偿', content });
  return [{ refId: payVoucher, number }];
}

/** The last orders paid with vouchers. `orderNumber` comes from the client. */
const voucherOrders = playerState('voucherOrders', () => [] as { orderNumber: string; id: string }[]);
const maxVoucherOrders = 20;

/**
 * Pays an order with vouchers and delivers it at once.
 *
 * @param orderNumber - number from the client, so that a repeated request isn't paid twice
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
 * Sells the order and records the payment. Products with vouchers have no `vipExp`: their money counts when the
 * vouchers are spent.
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
  giveGoods(player, order, orderId, goods);
}

/** Gives the player the goods, then notifies the client. */
function giveGoods(player: Player, order: Order, orderId: string, goods: GoodsList): void {
  const { extend, linkId, sdkName } = order;
  const product = productOf(order);
  const reward = player.gain(goods);
  followActivities(player);
  const cmdPay = { orderId, queryId: orderId, goodsId: product.key, linkId, payTime: player.world.seconds };
  const receipt = { ...cmdPay, extend: JSON.stringify(extend), sdkSimpleName: sdkName, reward };
  if (player.connection) player.push('CmdPayBC', { cmdPay: receipt });
  else receipts(player).push(receipt);
}

/** Receipts of payments while the player was offline: some hosts suspend the game during a payment. */
const receipts = playerState('receipts', () => [] as Body<CmdPay>[]);

/** Sends the receipts to a player who is back online. */
export function sendReceipts(player: Player): void {
  for (const cmdPay of receipts(player).splice(0)) player.push('CmdPayBC', { cmdPay });
}

/** Prepares the sale of an order. Refuses offers that the player can't buy. */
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
 * Prepares the sale without a discount card. Refuses offers that are locked or sold out, and products that don't match
 * the offer.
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

/** `key` of the ordered product. With a discount card, the player pays for a cheaper one. */
function wantedProduct(order: Order): string {
  const { key } = productOf(order);
  const { coupon } = order.extend;
  if (!coupon) return key;
  const { currentGoodsId, originalGoodsId } = getRow('itemRechargeCardRef', coupon);
  return currentGoodsId === key ? originalGoodsId : refuse('商品错误');
}

/** Goods of a product that is bought by itself. The first purchase has a bonus. */
function goodsOf(player: Player, { key, reward, timesReward }: RefRow<'payChannelRef'>): GoodsList {
  if (!reward) refuse('商品错误');
  return [...reward, ...(timesReward?.[payments(player)[key] ? 2 : 1] ?? [])];
}

/** Returns whether a player has paid on a day, with money or vouchers. */
export function hasPaidOn(player: Player, date: number): boolean {
  return ['recharge', 'rechargeRMB'].some(action => actionsOn(player, action, date) > 0);
}
