/*
 * Adapts the channel to a script whose methods take plain callbacks instead of success and failure
 * handlers. Initialisation and role reports are recorded and acknowledged with `ok` in every mood.
 * Login and payment wait for the channel.
 */
import type { MirraMiniGame } from '#app/game/sdk/hosts/mirra-mini-game';
import type { ChannelDouble } from './channel-double';

type Payment = { cp_order_no: string; product_id: string; money: string };

/** Test double of the publisher's script for mini-games. */
export function mirraMiniGameDouble(channel: ChannelDouble): MirraMiniGame {
  return {
    initSDK(gameId, _gameKey, _isDebug, answer) {
      channel.hear('init', gameId);
      answer('ok');
    },
    // A refusal is answered with `{}`, so the client has to notice the missing uid and token
    // itself.
    getSDKLogin: answer => channel.logIn(user => answer(JSON.stringify(user ?? {}))),
    sdkPay(request, answer) {
      const { cp_order_no: orderId, product_id: productId, money } = request as Payment;
      channel.hear('payment', request);
      // The callback goes straight to the channel and receives true or false. `money` is text in
      // the request, so `"30"` is converted to 30.
      channel.pay({ orderId, productId, amount: Number(money) }, answer);
    },
    sdkRoleInfo(role, answer) {
      channel.hear('role', role);
      answer('ok');
    },
    // Text containing 坏 is rejected with a non-zero `errcode`, which gives tests a way to trigger
    // both results.
    sdkmsgSecCheck: (text, answer) =>
      answer(text.includes('坏') ? { errcode: 87014, prob: 1 } : { errcode: 0, prob: 0 }),
  };
}
