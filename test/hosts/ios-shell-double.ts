/*
 * Plays the iOS side of the bridge, where a single native method carries JSON messages told apart
 * by `msgType`. Logins go to the channel and come back through `DI.SDKMgr`, and payments go to the
 * channel without an answer to the client. Other messages are just recorded under their type.
 */
import { DI } from '#app/controller/di';
import { jsbSDKCallbackType } from '#app/game/sdk/native-messages';
import type { NativeShell } from '#platform/host/native-shell';
import type { ChannelDouble } from './channel-double';

interface Message {
  msgType: string;
  cp_orderid?: string;
  cpOrderID?: string;
  goods_id?: string;
  goodsId?: string;
  amount?: number | string;
}

/** Test double of the iOS app around the client. It receives messages and only answers logins. */
export function iosShellDouble(channel: ChannelDouble): { nativeShell: NativeShell } {
  const answer = (login: object) => {
    // The login is encoded twice: `data` is itself a JSON string inside the JSON message, so the
    // receiver has to parse both layers.
    const data = JSON.stringify(login);
    DI.SDKMgr.beCallByNativeWithInfo(JSON.stringify({ type: jsbSDKCallbackType.login, data }));
  };
  const nativeShell: NativeShell = {
    os: 'iOS',
    callStatic(_className, method, _signature, text) {
      if (method !== 'callNativeWithInfo') return;
      const message = JSON.parse(String(text)) as Message;
      if (message.msgType === 'login') {
        channel.logIn(user => {
          // The same login serves two kinds of reader: these names repeat the token and nickname
          // beside the plain `token` and `username`. The object is built even without a user,
          // hence the optional access, but it is sent only if there is one.
          const forAggregator = { userNick: '玩家', user_token: user?.token };
          if (user) answer({ ...user, username: '玩家', time: '100', ...forAggregator });
        });
      } else if (message.msgType === 'pay') {
        channel.hear('payment', message);
        // Messages spell the order and product fields in two ways, and the first spelling wins if
        // both are present.
        const orderId = message.cp_orderid ?? message.cpOrderID!;
        const productId = message.goods_id ?? message.goodsId;
        // The amount may arrive as text, so `"30"` becomes 30. The empty callback means that the
        // payment's outcome isn't reported to the client.
        channel.pay({ orderId, productId, amount: Number(message.amount) }, () => {});
      } else {
        channel.hear(message.msgType, message);
      }
    },
  };
  return { nativeShell };
}
