/** Characters that can't start a line. */
const closing = new Set('，。、；：？！…—·～％）》」』】〕〉’”)]}');
/** Characters that can't end a line. */
const opening = new Set('（《「『【〔〈‘“￥([{');

/** Whether a line may break between two characters. */
export function mayBreakBetween(before: string, after: string): boolean {
  if (closing.has(after) || opening.has(before)) return false;
  return !(isInWord(before) && isInWord(after));
}

/** Letters, digits and ASCII signs. Words and amounts such as `+12.5%` aren't broken. */
function isInWord(character: string): boolean {
  return character > ' ' && character <= '~';
}
