import { DI } from '#app/controller/di';
import { int64ToText } from '#framework/proto/int64';
import { findNativeShell } from '#platform/host/native-shell';
import { ask, noTimeout } from '../ask';

const takesText = '(Ljava/lang/String;)V';

/**
 * The bridge into the shell on Android. Its answers come back through `andoridLoginCb` and `andoridPayCb`, which are only
 * there while somebody waits.
 */
export class CallAndroid {
  private static readonly instance = new CallAndroid();

  /** Takes the account as JSON. An empty text says that there is none. */
  andoridLoginCb: ((account: string | null) => void) | undefined;
  /** Takes whether the player has paid. */
  andoridPayCb: ((isPaid: unknown) => void) | undefined;
  /** The shell sets this when it has logged the account of a minor out. */
  logoutSmallAgeState = false;

  static getInatance(): CallAndroid {
    return CallAndroid.instance;
  }

  /** Lets the shell find whom it answers. */
  init(): void {
    const sdkLoginCallback = (answer: string) => DI.SDKMgr.sdkLoginCallback(answer);
    Object.assign(globalThis, { CallAndroid, sdkLoginCallback });
  }

  call(method: string, signature = '()V', ...values: string[]): void {
    findNativeShell()?.callStatic('AppActivity', method, signature, ...values);
  }

  /** Hands a line of text to the shell, or a record as JSON. */
  tell(method: string, what: string | object): void {
    this.call(method, takesText, typeof what === 'string' ? what : JSON.stringify(what, int64ToText));
  }

  /** Gives the answer to the newest login, however late it comes. */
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

  /** Gives whether the newest payment was made, however late the answer comes. */
  pay(request: object): Promise<boolean> {
    return ask<boolean>(answer => {
      this.andoridPayCb = isPaid => {
        this.andoridPayCb = undefined;
        answer(!!isPaid);
      };
      this.tell('pay', request);
    }, noTimeout);
  }
}
