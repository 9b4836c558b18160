/*
 * Extends the WeChat double with login, payment and shortcut methods. Login and payment depend on
 * the channel's mood, while the shortcut methods succeed at once in every mood. The channel's
 * token travels as the login `code`.
 */
import type { HostAnswer } from '#app/game/sdk/hosts/mini-game-api';
import type { ChannelDouble } from './channel-double';
import { weChatDouble } from './we-chat-double';

type Payment = HostAnswer & { bizOrderNo: string };

/** Test double of Meituan's API for mini-games: WeChat's API plus some methods. */
export function meituanDouble(channel: ChannelDouble): object {
  return {
    ...weChatDouble(channel),
    login: ({ success, fail }: HostAnswer<{ code: string }>) =>
      channel.logIn(user => (user ? success?.({ code: user.token }) : fail?.({}))),
    // Callbacks are taken out first, so the recorded request holds just the payment's data.
    requestMidasPayment({ success, fail, complete, ...request }: Payment) {
      channel.hear('payment', request);
      // No product or amount is given here, and the channel leaves undefined values out of its
      // request to the server.
      channel.pay({ orderId: request.bizOrderNo }, isPaid => {
        if (isPaid) success?.({});
        else fail?.({});
        // Runs after success and failure alike, but not for a silent channel, which never reaches
        // this callback.
        complete?.();
      });
    },
    addShortcut({ success, ...shortcut }: HostAnswer) {
      channel.hear('shortcut', shortcut);
      success?.({});
    },
    supportShortcut: ({ success }: HostAnswer) => success?.({}),
  };
}
