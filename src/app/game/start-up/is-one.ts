/** How the publisher's files write "yes" in some places: 1, as a number or a text. */
export function isOne(value: unknown): boolean {
  return String(value) === '1';
}
