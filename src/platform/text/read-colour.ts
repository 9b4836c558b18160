/** Reads `#18bc1c`, `18bc1c` and `#fff`, as tables and servers write them; nothing for what is no colour. */
export function readColour(text: string): string | undefined {
  const digits = /^\s*#?([\da-f]{3}|[\da-f]{6})\s*$/i.exec(text)?.[1];
  return digits && `#${digits}`;
}
