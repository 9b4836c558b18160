/** The beginning of a text with so many characters. Tags in square brackets are whole and don't count. */
export function typedPart(text: string, count: number): string {
  const pieces = text.match(/\[[^\]]*\]|./gsu) ?? [];
  let left = count;
  const isTyped = (piece: string) => /^\[.*\]$/s.test(piece) || left-- > 0;
  const end = pieces.findIndex(piece => !isTyped(piece));
  return (end < 0 ? pieces : pieces.slice(0, end)).join('');
}
