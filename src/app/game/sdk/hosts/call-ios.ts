import { int64ToText } from '#framework/proto/int64';
import { findNativeShell, type NativeShell } from '#platform/host/native-shell';
import { jsbSDKUtilCallFunc } from '../native-messages';

/** Bridge to the native shell on iOS. The shell answers through `beCallByNativeWithInfo`. */
export class CallIOS {
  private static readonly instance = new CallIOS();

  private shell: NativeShell | undefined;

  static getInatance(): CallIOS {
    return CallIOS.instance;
  }

  /** Looks up the native shell. */
  init(): void {
    this.shell = findNativeShell();
  }

  /** Sends a message and returns the shell's immediate answer. */
  send(message: object): unknown {
    const text = JSON.stringify(message, int64ToText);
    return this.shell?.callStatic(jsbSDKUtilCallFunc.class, 'callNativeWithInfo', undefined, text);
  }
}
