/** Whether a setting is 1, as a number or a text. Some of the publisher's files use that for "yes". */
export function isOne(value: unknown): boolean {
  return String(value) === '1';
}
