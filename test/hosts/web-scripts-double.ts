/*
 * Doubles of four web scripts that all lead to the same channel but differ in how they pass data
 * and report results. Each translates its own field names for login and payment, and records roles
 * and logouts under the common names `role` and `logout`, which lets one set of tests check them.
 * Listeners for logout or account switching are recorded but not called.
 */
import type { FlimSDK } from '#app/game/sdk/channels/mirra-h5';
import type { WebTorv } from '#app/game/sdk/channels/quorin-h5-sdk';
import type { VeskoSDK } from '#app/game/sdk/channels/vesko-h5-old-sdk';
import type { QuickSDK } from '#app/game/sdk/hosts/quick-sdk';
import type { ChannelDouble } from './channel-double';
import { torvDouble } from './torv-double';

type FlimPayment = { cp_order_no: string; product_id: string; money: number };
type QuickPayment = { cpOrderNo: string; goodsId: string; amount: string };
type VeskoOrder = { cp_orderid: string; goods_id: string; amount: number };

/** Test double of the publisher's script for web pages. */
export function flimDouble(channel: ChannelDouble): FlimSDK {
  return {
    initSDK(appId, _appKey, _isReady, done) {
      channel.hear('init', appId);
      done();
    },
    sdkLoginout: listener => channel.hear('logoutListener', listener),
    // Success arrives as JSON text and a refusal as the bare word `cancelled`, which isn't valid
    // JSON, so the client can't parse both alike.
    sdklogin: answer =>
      channel.logIn(user =>
        answer(user ? JSON.stringify({ ...user, uname: '玄德', cuid: 'c9', cuname: 'm9' }) : 'cancelled'),
      ),
    setFlimLogout(answer) {
      channel.hear('logout');
      answer('ok');
    },
    sdkPay(request, answer) {
      const { cp_order_no: orderId, product_id: productId, money: amount } = request as FlimPayment;
      channel.hear('payment', request);
      // The result is a number: 1 for paid, 0 for refused.
      channel.pay({ orderId, productId, amount }, isPaid => answer(isPaid ? 1 : 0));
    },
    sdkRoleInfo(role, answer) {
      channel.hear('role', role);
      answer('ok');
    },
  };
}

/** Test double of the aggregator's script. */
export function quickDouble(channel: ChannelDouble): QuickSDK {
  return {
    init(_productCode, _productKey, _isDebug, done) {
      channel.hear('init');
      // Unlike the other scripts here, this one doesn't finish initialising while the channel is
      // silent, so the mood matters before the first login.
      if (channel.mood !== 'silent') done();
    },
    setLogoutNotification: listener => channel.hear('logoutListener', listener),
    setSwitchAccountNotification: listener => channel.hear('switchListener', listener),
    login: answer =>
      channel.logIn(user => {
        if (!user) return answer({ status: false, message: '已取消' });
        return answer({ status: true, data: { ...user, username: '玄德', channelId: 12, time: 100 } });
      }),
    logout(answer) {
      channel.hear('logout');
      answer();
    },
    pay(request, answer) {
      // The request is JSON text. It is parsed before recording, so tests see an object, and its
      // amount is text that becomes a number below.
      const payment = JSON.parse(request) as QuickPayment;
      const { cpOrderNo: orderId, goodsId: productId, amount } = payment;
      channel.hear('payment', payment);
      channel.pay({ orderId, productId, amount: Number(amount) }, status => answer({ status }));
    },
    uploadGameRoleInfo(role, answer) {
      channel.hear('role', JSON.parse(role));
      answer();
    },
    // Knows just the channel 12 that `login` reports, so the value is found only if the client
    // passes that id on.
    getExtrasConfig: channelId => (channelId === 12 ? 4210 : undefined),
    getExtendsVal: (_name, answer) => answer(),
  };
}

/** Test double of the publisher's older script. */
export function veskoDouble(channel: ChannelDouble): VeskoSDK {
  return {
    // The callback runs before the returned promise resolves, so callers may rely on either.
    init: async (appId, _appKey, _channel, _version, _isDebug, answer) => {
      channel.hear('init', appId);
      answer();
    },
    onLogout: listener => channel.hear('logoutListener', listener),
    onSwitchAccount: listener => channel.hear('switchListener', listener),
    onResume: () => {},
    onStop: () => {},
    // The outcome is in `code`: 1 comes with `data`, 0 with a message. `createOrder` uses the same
    // two codes.
    login: answer =>
      channel.logIn(user =>
        answer(
          user ? { code: 1, data: { ...user, nickname: '玄德', time: 100 } } : { code: 0, msg: '已取消' },
        ),
      ),
    getChannelCode: async () => 7,
    createOrder(order, answer) {
      const { cp_orderid: orderId, goods_id: productId, amount } = order as VeskoOrder;
      channel.hear('payment', order);
      channel.pay({ orderId, productId, amount }, isPaid => answer({ code: isPaid ? 1 : 0 }));
    },
    uploadRole(role, answer) {
      channel.hear('role', role);
      answer();
    },
    logout(answer) {
      channel.hear('logout');
      answer();
    },
  };
}

/** Test double of the publisher's own script in web pages. */
export function webTorvDouble(channel: ChannelDouble): WebTorv {
  // Purchases and role reports behave as in mini-games; this double adds initialisation and logout
  // to them.
  const { instance } = torvDouble(channel);
  return {
    ...instance,
    init(options, answer) {
      channel.hear('init', options);
      answer();
    },
    // Placed after the spread so that it replaces the instance's login, which takes options first.
    // Here the callback is the sole argument.
    login: answer => instance.login({}, answer),
    logout(answer) {
      channel.hear('logout');
      answer();
    },
  };
}
