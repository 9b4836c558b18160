/** The app around the client on a phone. It puts itself in the global `nativeShell` before the client starts. */
export interface NativeShell {
  os: 'Android' | 'iOS';
  /**
   * Calls a static method of the shell's code and gives its answer.
   *
   * ```ts
   * shell.callStatic('AppActivity', 'login', '()V');
   * ```
   *
   * @param signature the method's JNI signature; iOS has none
   */
  callStatic(className: string, method: string, signature?: string, ...values: unknown[]): unknown;
  /** The shell calls this when a script of the client fails. */
  onScriptError?: (location: string, message: string, stack: string) => void;
}

/** The shell that the client runs in; nothing elsewhere. */
export function findNativeShell(): NativeShell | undefined {
  return (globalThis as { nativeShell?: NativeShell }).nativeShell;
}
