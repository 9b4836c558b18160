/*
 * Covers the quick-game APIs of several brands with one double; `brand` changes just the reported
 * system information. Payments are reduced to one order number and amount, whichever field names a
 * brand uses. Login and payment follow the channel's mood through `success` and `fail`.
 */
import type { HostAnswer } from '#app/game/sdk/hosts/mini-game-api';
import type { ChannelDouble } from './channel-double';

/** Names that the brands use for the order number. */
interface Order {
  orderNo?: string;
  cpOrderNumber?: string;
  cpOrderId?: string;
  orderAmount?: number;
  feeValue?: number;
}

/** Test double of the API that phone makers provide for quick games. */
export function quickGameDouble(channel: ChannelDouble, brand: string): object {
  return {
    getSystemInfoSync: () => ({ platform: 'android', brand }),
    getSystemInfo: ({ success }: HostAnswer) => success?.({ platformVersionCode: 1110 }),
    login: ({ success, fail }: HostAnswer) =>
      channel.logIn(user => {
        if (!user) return fail?.({});
        const { uid, token } = user;
        // The uid and token are repeated under other names, so clients that read `session` or
        // `appAccountId` get the same identity.
        const data = { uid, token, session: token, appAccountId: uid, nickName: '玄德', time: 100 };
        return success?.({ data });
      }),
    pay({ success, fail, ...request }: HostAnswer & Order & { orderInfo?: string | Order }) {
      channel.hear('payment', request);
      // The order may be nested as an object, nested as JSON text, or spread over the request
      // itself, which is then used as the order.
      const { orderInfo = request } = request;
      const order: Order = typeof orderInfo === 'string' ? JSON.parse(orderInfo) : orderInfo;
      const orderId = order.orderNo ?? order.cpOrderNumber ?? order.cpOrderId ?? '';
      const cents = order.orderAmount ?? order.feeValue;
      // Prices come in hundredths, so 3000 becomes 30. A missing price stays undefined, because
      // dividing it would give `NaN`, which the channel would send to the server.
      const amount = cents === undefined ? undefined : cents / 100;
      // Picks the callback first and then calls it with an empty object, if the caller has
      // provided it.
      channel.pay({ orderId, amount }, isPaid => (isPaid ? success : fail)?.({}));
    },
  };
}
