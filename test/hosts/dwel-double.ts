/*
 * Translates the script's login and payment calls into channel requests, and records role reports
 * under separate names for new and returning roles. Results come back through `onSuccess` or
 * `onFail`, so a silent channel calls neither.
 */
import type { Dwel, DwelHandler } from '#app/game/sdk/hosts/dwel';
import type { ChannelDouble } from './channel-double';

type Payment = { gamecno: string; productid: string; price: number };

/** The part of the channel's script that web pages and mini-games share. */
export function dwelDouble(channel: ChannelDouble): Dwel {
  return {
    // The user's uid and token are handed over as `mUid` and `mVsign`; a refusal passes a plain
    // reason instead.
    loginWithUI: ({ onSuccess, onFail }) =>
      channel.logIn(user =>
        user ? onSuccess({ mUid: user.uid, mVsign: user.token, mTime: '100' }) : onFail('cancelled'),
      ),
    pay(request, { onSuccess, onFail }: DwelHandler) {
      // The price is passed on unchanged, so a price of 30 reaches the channel as an amount of 30.
      const { gamecno: orderId, productid: productId, price: amount } = request as Payment;
      channel.hear('payment', request);
      channel.pay({ orderId, productId, amount }, isPaid => (isPaid ? onSuccess({}) : onFail()));
    },
    sendRoleCreateData: role => channel.hear('newRole', role),
    sendRoleLoginData: role => channel.hear('role', role),
  };
}
