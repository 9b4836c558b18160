/** First characters of a rich text. Tags in square brackets don't count and are never cut. */
export function typedPart(text: string, count: number): string {
  const pieces = text.match(/\[[^\]]*\]|./gsu) ?? [];
  let left = count;
  const isTyped = (piece: string) => /^\[.*\]$/s.test(piece) || left-- > 0;
  const end = pieces.findIndex(piece => !isTyped(piece));
  return (end < 0 ? pieces : pieces.slice(0, end)).join('');
}
