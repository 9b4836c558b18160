import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import { findNativeShell } from '#platform/host/native-shell';
import { ask, noTimeout } from '../ask';

const takesText = '(Ljava/lang/String;)V';

/**
 * Bridge to the native shell on Android. The shell answers through `andoridLoginCb` and `andoridPayCb`, which are only
 * set while a request is pending.
 */
export class CallAndroid {
  private static readonly instance = new CallAndroid();

  /** Called with the account as JSON, or with an empty text if there is none. */
  andoridLoginCb: ((account: string | null) => void) | undefined;
  /** Called with whether the player has paid. */
  andoridPayCb: ((isPaid: unknown) => void) | undefined;
  /** Set by the shell after it has logged out the account of a minor. */
  logoutSmallAgeState = false;

  static getInatance(): CallAndroid {
    return CallAndroid.instance;
  }

  /** Exposes the callbacks that the shell calls. */
  init(): void {
    const sdkLoginCallback = (answer: string) => DI.SDKMgr.sdkLoginCallback(answer);
    Object.assign(globalThis, { CallAndroid, sdkLoginCallback });
  }

  call(method: string, signature = '()V', ...values: string[]): void {
    findNativeShell()?.callStatic('AppActivity', method, signature, ...values);
  }

  /** Calls a method of the shell with a text, or with an object as JSON. */
  send(method: string, what: string | object): void {
    this.call(method, takesText, typeof what === 'string' ? what : JSON.stringify(what, int64ToText));
  }

  /** Resolves to the answer to the last login, without a timeout. */
  logIn(): Promise<string> {
    return ask<string>(answer => {
      this.andoridLoginCb = account => {
        if (account === null) return;
        this.andoridLoginCb = undefined;
        answer(account);
      };
      this.call('login');
    }, noTimeout);
  }

  /** Resolves to whether the last payment succeeded, without a timeout. */
  pay(request: object): Promise<boolean> {
    return ask<boolean>(answer => {
      this.andoridPayCb = isPaid => {
        this.andoridPayCb = undefined;
        answer(!!isPaid);
      };
      this.send('pay', request);
    }, noTimeout);
  }
}
