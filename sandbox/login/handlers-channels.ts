import type { SDK_TYPE } from '#app/game/sdk/sdk-type';
import { openIdOf, uidOf, userOn } from '#sandbox/core/channel-users';
import { Refusal } from '#sandbox/core/refusal';
import type { Services } from '#sandbox/core/service';
import { confirmPayment } from '#sandbox/recharge/orders';

/** Login data of a channel that the client sends for verification. */
interface ChannelLogin {
  readonly userType: SDK_TYPE;
  readonly sign?: string;
  readonly timestamp?: number;
}

/** Stand-in for all channels. It accepts every login and payment, and verifies accounts for the server. */
export const services: Services = {
  'POST /channel/login': ({ world, parameters: { device } }) => (device ? userOn(world, device) : {}),

  /** Confirms a payment to the order service, which then delivers the goods. */
  'POST /channel/pay': ({ world, parameters: { orderId, productId, amount } }) => {
    try {
      const payment = { orderId, productId, amount: amount === undefined ? undefined : Number(amount) };
      world.change(() => confirmPayment(world, payment));
      return { status: 1 };
    } catch (error) {
      if (error instanceof Refusal) return { status: 0, error: error.message };
      throw error;
    }
  },

  '/channel/verify': ({ world, parameters: { data } }) => {
    const { userType, sign = '', timestamp = 0 } = JSON.parse(data) as ChannelLogin;
    const uid = uidOf(world, sign);
    const verified = uid && { openId: openIdOf(world, userType, uid), userType, accessToken: sign };
    return {
      status: 1,
      message: JSON.stringify({ returnCode: uid ? 1 : 2, timestamp, ...(verified || {}) }),
    };
  },
};
