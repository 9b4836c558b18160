// Mini-game hosts lack it.
globalThis.reportError ??= error => console.error(error);

/** Makes a call whose failure must not stop others: the error is reported like any uncaught one. */
export function guarded(call: () => void): void {
  try {
    call();
  } catch (error) {
    reportError(error);
  }
}
