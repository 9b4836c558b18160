/*
 * Plays the Android side of the bridge: the client calls static methods by name and signature, and
 * answers come back through global callbacks. `callStatic` checks the call and passes it to a
 * handler in `activity`, or records it on the channel if there is no handler. Handlers translate
 * the client's text formats into channel logins and payments. Two formats exist side by side, JSON
 * for `login` and `pay`, and separated text for `callLogin` and `callPay`.
 */
import type { CallAndroid } from '#app/game/sdk/hosts/call-android';
import type { NativeShell } from '#platform/host/native-shell';
import type { ChannelDouble } from './channel-double';

interface Payment {
  cp_orderid?: string;
  cpOrderID?: string;
  goods_id?: string;
  goodsID?: string;
  amount: number;
}

/** Globals through which the shell and the client call each other. */
const globals = globalThis as unknown as {
  CallAndroid: typeof CallAndroid;
  sdkLoginCallback(line: string): void;
};

/** Test double of the Android app around the client, which connects it to the channel. */
export function androidShellDouble(channel: ChannelDouble): { nativeShell: NativeShell } {
  // Looked up again for each answer, because the global may not be set yet when the double is
  // built.
  const client = () => globals.CallAndroid.getInatance();
  const activity: Record<string, (text: string) => void> = {
    login() {
      channel.logIn(user => {
        // A refused login leaves this undefined, and the client then receives an empty string
        // instead of JSON.
        const login = user && { ...user, time: '100', username: '玩家', ctoken: `channel ${user.uid}` };
        client().andoridLoginCb?.(login ? JSON.stringify(login) : '');
      });
    },
    pay(text) {
      const request = JSON.parse(text) as Payment;
      channel.hear('payment', request);
      const orderId = request.cp_orderid ?? request.cpOrderID!;
      const productId = request.goods_id ?? request.goodsID;
      channel.pay({ orderId, productId, amount: request.amount }, isPaid => client().andoridPayCb?.(isPaid));
    },
    callLogin: () =>
      channel.logIn(user => {
        // The fields go by position: uid first and token fifth, as in `u1|key|||t1||9`. The empty
        // ones must stay, or the token would move. A refusal calls nothing back.
        if (user) globals.sdkLoginCallback([user.uid, 'key', '', '', user.token, '', '9'].join('|'));
      }),
    callPay(line) {
      channel.hear('payment', line);
      // For `A1,x,y,p30,30` this takes order `A1`, product `p30` and amount 30, skipping the
      // second and third fields. The client isn't told the result of this kind of payment.
      const [orderId, , , productId, amount] = line.split(',');
      channel.pay({ orderId, productId, amount: Number(amount) }, () => {});
    },
    upDateUserInfo: line => channel.hear('role', line),
  };
  return {
    nativeShell: {
      os: 'Android',
      callStatic(className, method, signature, text) {
        if (className !== 'AppActivity') return;
        // This is the JNI signature of a method that takes one string and returns nothing. A
        // signature that disagrees with the argument throws here, much as a native lookup would
        // fail for a method that doesn't exist.
        const takesText = signature === '(Ljava/lang/String;)V';
        if (takesText !== (typeof text === 'string')) {
          throw new Error(`${className} has no method ${method}${signature}`);
        }
        // Calls without a handler are recorded under their own method name. Their text must be
        // JSON, as it is parsed first.
        if (method in activity) activity[method](String(text));
        else channel.hear(method, takesText ? JSON.parse(String(text)) : undefined);
      },
    },
  };
}
