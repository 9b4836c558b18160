// Mini-game hosts lack this function.
globalThis.reportError ??= error => console.error(error);

/** Calls a function and only reports its errors, so that one failing callback doesn't stop the others. */
export function guarded(call: () => void): void {
  try {
    call();
  } catch (error) {
    reportError(error);
  }
}
