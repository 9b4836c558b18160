import { RechargeType } from '#app/enum/recharge';
import type { RefRow } from '#app/ref/ref-rows';
import { inYuan } from '#app/utils/yuan';
import { countDeed } from './deeds';
import { followActivities, packsOf } from './events/visits';
import { playerState } from './feature-state';
import type { GoodsList } from './goods';
import { offersOfKind } from './offers';
import type { Player } from './player';
import { refuse } from './refusal';
import { getRow } from './tables';
import type { World } from './world';

/** Pays like any voucher until its time is over. */
const limitedVoucher = 200377;
const vipExperience = 100035;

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

/** The order that waits for its payment. There is one at a time, so nobody pays for what he wanted before. */
const desk = playerState('payDesk', () => ({ open: null as { id: string; order: Order } | null }));

/**
 * How often a player has paid for each product by itself. Offers at the same price don't count: they would use up what
 * the first time brings.
 */
export const payments = playerState('payments', () => ({}) as Record<string, number>);

/** Writes an order, unless the player can't have what it names. The same order again is still the same one. */
export function placeOrder(player: Player, order: Order): string {
  const { coupon } = order.extend;
  if (coupon && !player.count(coupon)) refuse('折扣券不足');
  offerIn(player, order);
  const state = desk(player);
  if (JSON.stringify(state.open?.order) !== JSON.stringify(order)) {
    state.open = { id: `${player.id}-${player.world.newId()}`, order };
  }
  return state.open!.id;
}

/** What a channel says of money that it has taken. */
export interface Payment {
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
  desk(player).open = null;
  const tenths = inYuan(productOf(order)) * 10;
  player.role.cumulativeCharge += tenths;
  countDeed(player, 'rechargeRMB', tenths);
  deliver(player, order, id);
}

function findOpen(player: Player, id: string): Order {
  const { open } = desk(player);
  return open?.id === id ? open.order : refuse('订单已支付或已失效');
}

/** Vouchers pay at once. */
export function payByVouchers(player: Player, order: Order): string {
  const [{ refId, number }] = productOf(order).gmConsume ?? refuse('不能使用代金券');
  const limited = Math.min(player.count(limitedVoucher), number);
  player.pay([
    { refId: limitedVoucher, number: limited },
    { refId, number: number - limited },
  ]);
  const id = String(player.world.newId());
  deliver(player, order, id);
  return id;
}

const productOf = ({ goodsId }: Order): RefRow<'payChannelRef'> => getRow('payChannelRef', goodsId, 'id');

/** Books what was ordered, and only then tells the client. */
function deliver(player: Player, order: Order, orderId: string): void {
  const { extend, linkId, sdkName } = order;
  const product = productOf(order);
  if (extend.coupon) player.pay({ refId: extend.coupon, number: 1 });
  const goods = offerIn(player, order)();
  if (!extend.rechargeType) {
    const bought = wantedProduct(order);
    payments(player)[bought] = (payments(player)[bought] ?? 0) + 1;
  }
  countDeed(player, 'recharge', inYuan(product) * 10);
  player.gain({ refId: vipExperience, number: product.vipExp });
  const reward = player.gain(goods);
  followActivities(player);
  const cmdPay = { orderId, queryId: orderId, goodsId: product.key, linkId, payTime: player.world.seconds };
  player.push('CmdPayBC', {
    cmdPay: { ...cmdPay, extend: JSON.stringify(extend), sdkSimpleName: sdkName, reward },
  });
}

/**
 * Hands over the offer that an order names, when it is called. An order is refused for what is closed or sold out, and
 * for a product that belongs to another offer.
 */
function offerIn(player: Player, order: Order): () => GoodsList {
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
  if (!reward) return refuse('商品错误');
  return [...reward, ...(timesReward?.[payments(player)[key] ? 2 : 1] ?? [])];
}
