/*
 * Wraps the channel in the object that the publisher's script exposes as `instance`.
 * Initialisation and role reports are answered immediately, while login and purchase wait for the
 * channel. `webTorvDouble` reuses this instance for web pages.
 */
import type { Torv } from '#app/game/sdk/hosts/torv';
import type { ChannelDouble } from './channel-double';

type Purchase = { cpOrderId: string; productId: string; productPrice: number };

/** Test double of the publisher's own script in mini-games. */
export function torvDouble(channel: ChannelDouble): { instance: Torv } {
  const instance: Torv = {
    onInit: listener => listener({ code: 200 }),
    login(_options, answer) {
      // A refused login still carries a uid and token, both empty, so `code` is what tells the two
      // results apart.
      channel.logIn(user =>
        answer(user ? { code: 200, ...user } : { code: 500, message: '已取消', uid: '', token: '' }),
      );
    },
    canPay: () => true,
    purchase(request, answer) {
      const { cpOrderId, productId, productPrice } = request as Purchase;
      channel.hear('purchase', request);
      // `productPrice` is in hundredths and the channel expects yuan: 3000 becomes 30.
      const payment = { orderId: cpOrderId, productId, amount: productPrice / 100 };
      // The order number is returned with failures too, so the caller can match the answer to its
      // purchase.
      channel.pay(payment, isSuccess => answer({ isSuccess, cpOrderId }));
    },
    reportRoleInfo(role, answer) {
      channel.hear('role', role);
      answer();
    },
  };
  return { instance };
}
