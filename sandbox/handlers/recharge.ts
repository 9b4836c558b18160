/*
 * Lists the products and takes orders for them. An order arrives as JSON text and is carried out
 * at once: the buyer and the product are found, vouchers and coupon are paid, the goods are handed
 * over and the client is told by a push. A refusal on the way becomes an answer with status 0.
 */
import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '../player';
import type { Purchase } from '../purchase';
import { Refusal, refuse } from '../refusal';
import type { Services } from '../service';
import { getRow, rows } from '../tables';
import type { World } from '../world';

/** Pays like any voucher until its time is over. */
const limitedVoucher = 200377;
const vipExperience = 100035;

/** What a client orders. */
interface Order {
  playerId: number | string;
  linkId: string;
  goodsId: number;
  player: { openId: string; sdkName?: string };
  extend: Purchase['extend'];
  /** False when vouchers pay. */
  useRealRecharge: boolean;
}

/** The order service. No channel stands between it and the game: what is ordered counts as paid. */
export const services: Services = {
  '/pay/products': () => {
    const products = rows('payChannelRef').rows.map(({ id, key, price }) => {
      // A price of 6 is shown as 60元宝.
      return [key, { id, linkId: key, name: `${price * 10}元宝`, amount: price }];
    });
    return { status: 1, data: Object.fromEntries(products) };
  },

  'POST /pay/order': ({ world, parameters: { extra } }) => {
    try {
      const orderId = world.attempt(() => sell(world, JSON.parse(extra)));
      const msg = { orderId, queryId: orderId, extend: '' };
      // The message is JSON text inside the answer, so it is turned into a string here.
      return { status: 1, message: JSON.stringify({ code: 1, msg }) };
    } catch (error) {
      if (error instanceof Refusal) return { status: 0, error: error.message };
      throw error;
    }
  },
};

/** Gives the number of the order. */
function sell(
  world: World,
  { playerId, linkId, goodsId, player: buyer, extend, useRealRecharge }: Order,
): string {
  const player = world.findPlayer(Number(playerId));
  if (!player || player.accountId !== world.accounts.find(buyer.openId)?.id) refuse('角色不存在');
  const product = getRow('payChannelRef', goodsId, 'id');
  if (!useRealRecharge) payWithVouchers(player, product.gmConsume?.[0] ?? refuse('不能使用代金券'));
  if (extend.coupon) player.pay({ refId: extend.coupon, number: 1 });
  // All sellers are asked, even after one has answered, and the first goods found count. If nobody
  // claims the purchase, the product's own reward is given.
  const offered = world.rules.sell.map(ask => ask(player, { product, extend })).find(goods => goods);
  const orderId = String(world.newId());
  // Gained apart from the goods, so it isn't part of the reward that the push reports.
  player.gain({ refId: vipExperience, number: product.vipExp });
  player.push('CmdPayBC', {
    cmdPay: {
      orderId,
      queryId: orderId,
      goodsId: product.key,
      linkId,
      payTime: world.seconds,
      extend: JSON.stringify(extend),
      sdkSimpleName: buyer.sdkName,
      reward: player.gain(offered ?? product.reward ?? []),
    },
  });
  return orderId;
}

function payWithVouchers(player: Player, { refId, number }: Goods): void {
  // Limited vouchers go first. For a price of 100, a player with 30 of them pays those and 70 of
  // the ordinary kind.
  const limited = Math.min(player.count(limitedVoucher), number);
  player.pay([
    { refId: limitedVoucher, number: limited },
    { refId, number: number - limited },
  ]);
}
