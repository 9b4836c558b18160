import { int64ToText } from '#framework/proto/int64';
import { findNativeShell, type NativeShell } from '#platform/host/native-shell';
import { jsbSDKUtilCallFunc } from '../native-messages';

/** The bridge into the shell on iOS. Its answers to a message come back through `beCallByNativeWithInfo`. */
export class CallIOS {
  private static readonly instance = new CallIOS();

  private shell: NativeShell | undefined;

  static getInatance(): CallIOS {
    return CallIOS.instance;
  }

  /** Finds the shell, once it is there. */
  init(): void {
    this.shell = findNativeShell();
  }

  /** Gives what the shell says at once. */
  send(message: object): unknown {
    const text = JSON.stringify(message, int64ToText);
    return this.shell?.callStatic(jsbSDKUtilCallFunc.class, 'callNativeWithInfo', undefined, text);
  }
}
