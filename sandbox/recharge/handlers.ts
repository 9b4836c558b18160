/*
 * Takes orders from the client, lets players pay with vouchers and reports what they have bought.
 * The order service finds the buyer, then either places an order that waits for its payment or
 * pays with vouchers at once; `answer` turns refusals into replies. The other handlers serve a
 * player who is already in the game. Separately, the time of each player's last request is stored
 * to tell when limited vouchers expire.
 */
import { Item } from '#app/enum/goods';
import { BuyLimit } from '#app/enum/shop';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { Refusal, refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import type { Services } from '#sandbox/core/service';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isSamePeriod } from '#sandbox/economy/limits';
import { offersOf } from '#sandbox/economy/offers';
import { sendMail } from '#sandbox/mail/mails';
import { inYuan } from '#sandbox/recharge/yuan';
import { actionsSince } from '#sandbox/task/actions';
import type { TaskProgress } from '#sandbox/task/progress';
import { type Order, payByVouchers, payments, placeOrder, sendReceipts } from './orders';

const { limitedVoucher } = Item;

/** Data of an order from the client. */
interface OrderRequest extends Order {
  playerId: number | string;
  player: { openId: string; sdkName?: string };
  /** False for payments with vouchers. */
  useRealRecharge: boolean;
  orderNumber?: string;
}

/**
 * The order service. Goods are delivered only after the channel has confirmed the payment, see
 * `login/handlers-channels.ts`.
 */
export const services: Services = {
  '/pay/products': () => {
    // Products are keyed by `key`, which the client also gets as `linkId`; orders name them by
    // `id`.
    const products = rows('payChannelRef').rows.map(product => {
      const { id, key } = product;
      // A neutral name: packs and jade share the same products.
      return [key, { id, linkId: key, name: '游戏商品', amount: inYuan(product) }];
    });
    return { status: 1, data: Object.fromEntries(products) };
  },

  'POST /pay/order': ({ world, origin, parameters: { extra } }) =>
    answer(world, () => {
      const {
        playerId,
        player: buyer,
        useRealRecharge,
        goodsId,
        linkId,
        extend,
        orderNumber,
      } = JSON.parse(extra) as OrderRequest;
      const player = findBuyer(world, playerId, buyer.openId);
      const order: Order = { goodsId, linkId, extend, sdkName: buyer.sdkName };
      // Both ways return an order id, so the reply has the same form. Only the one with vouchers
      // uses the client's own order number.
      const orderId = useRealRecharge ? placeOrder(player, order) : payByVouchers(player, order, orderNumber);
      const msg = { orderId, queryId: orderId, extend: channelData(world, origin, order, orderId) };
      // The message is JSON text inside the reply, with a `code` of its own besides the `status`
      // of `answer`.
      return JSON.stringify({ code: 1, msg });
    }),
};

/** Ten per yuan. `recharge` counts vouchers when they are spent, `rechargeRMB` when they are bought. */
export const taskProgress: TaskProgress = {
  recharge: (player, _condition, since) => actionsSince(player, 'recharge', since),
  rechargeRMB: (player, _condition, since) => actionsSince(player, 'rechargeRMB', since),
};

const lastRequest = playerState('lastRequest', () => ({ time: 0 }));

/** Deletes limited vouchers at the end of the week. */
export function afterRequest(player: Player): void {
  const last = lastRequest(player);
  const { seconds } = player.world;
  const number = player.count(limitedVoucher);
  // The time of the previous request is compared with the current one, so vouchers expire with the
  // first request in a new week, however long the player was away. A stored time of 0 means that
  // there was no earlier request, and nothing is deleted.
  if (number && last.time && !isSamePeriod(BuyLimit.weekly, last.time, seconds)) {
    player.pay({ refId: limitedVoucher, number });
    sendMail(player, { title: '限时代金券到期', content: `上周所余${number}张限时代金券已作废。` });
  }
  // Must come after the comparison, which would otherwise never find a new week.
  last.time = seconds;
}

function answer(world: World, action: () => string): { status: number; message?: string; error?: string } {
  try {
    return { status: 1, message: world.change(action) };
  } catch (error) {
    // Only refusals become a reply with status 0. Other errors, such as a syntax error from
    // `JSON.parse`, go on to the caller.
    if (error instanceof Refusal) return { status: 0, error: error.message };
    throw error;
  }
}

/** Data that the client passes to the channel: usually the URL for confirming the payment. */
function channelData(world: World, origin: string, order: Order, orderId: string): string {
  // This channel gets a signature of the order id and the time instead of a URL.
  if (order.sdkName === 'Oppo') {
    return JSON.stringify({ sign: world.accounts.sign(`order ${orderId}`), timestamp: world.now });
  }
  const amount = String(inYuan(getRow('payChannelRef', order.goodsId, 'id')));
  return `${origin}/channel/pay?${new URLSearchParams({ orderId, productId: order.linkId, amount })}`;
}

function findBuyer(world: World, playerId: number | string, openId: string): Player {
  const player = world.findPlayer(Number(playerId));
  // A player who doesn't exist and one who belongs to another account get the same refusal. For an
  // unknown `openId` the id is undefined, which matches no account.
  return player && player.accountId === world.accounts.find(openId)?.id ? player : refuse('角色不存在');
}

export default handlers({
  /** Called when the player enters the city and after each reconnect. */
  CmdRechargeCustomerInfoReqMsg(player) {
    sendReceipts(player);
    return { realRechargeNum: player.role.cumulativeCharge };
  },
  CmdProductInfoReqMsg: player => ({
    infos: Object.entries(payments(player)).map(([key, payTimes]) => ({ key, payTimes })),
  }),
  CmdRechargeTypeInfoReqMsg: (player, { type }) => ({ info: offersOf(player, type).info() }),

  CmdRechargeTypeTakeRewardReqMsg(player, { type, refId }) {
    const offers = offersOf(player, type);
    // The gift is taken before `info()` is called, so the answer already reflects the claim.
    const reward = player.gain(offers.takeFree(refId));
    return { info: offers.info(), reward };
  },
});
