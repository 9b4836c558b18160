/** Parses `#18bc1c`, `18bc1c` or `#fff`, as in tables and server messages. Returns `undefined` for other texts. */
export function readColour(text: string): string | undefined {
  const digits = /^\s*#?([\da-f]{3}|[\da-f]{6})\s*$/i.exec(text)?.[1];
  return digits && `#${digits}`;
}
