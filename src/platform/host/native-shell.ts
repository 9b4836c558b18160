/** The native app around the client on a phone. It sets the global `nativeShell` before the client starts. */
export interface NativeShell {
  os: 'Android' | 'iOS';
  /**
   * Calls a static method of the app and returns its result.
   *
   * ```ts
   * shell.callStatic('AppActivity', 'login', '()V');
   * ```
   *
   * @param signature the method's JNI signature; not needed on iOS
   */
  callStatic(className: string, method: string, signature?: string, ...values: unknown[]): unknown;
  /** Called by the app when one of the client's scripts throws. */
  onScriptError?: (location: string, message: string, stack: string) => void;
}

/** Returns the native app around the client, or `undefined` in a browser or mini-game host. */
export function findNativeShell(): NativeShell | undefined {
  return (globalThis as { nativeShell?: NativeShell }).nativeShell;
}
