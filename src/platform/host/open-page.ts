/** Opens a web page beside the game. */
export function openPage(address: string): void {
  globalThis.open?.(address, '_blank', 'noopener');
}
