/** Opens a web page in a new tab or window. */
export function openPage(address: string): void {
  globalThis.open?.(address, '_blank', 'noopener');
}
