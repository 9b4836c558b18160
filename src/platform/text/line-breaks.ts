/** Stands at no line's start. */
const closing = new Set('，。、；：？！…—·～％）》」』】〕〉’”)]}');
/** Stands at no line's end. */
const opening = new Set('（《「『【〔〈‘“￥([{');

/** Whether a line may end with one character and the next begin with the other. */
export function mayBreakBetween(before: string, after: string): boolean {
  if (closing.has(after) || opening.has(before)) return false;
  return !(isInWord(before) && isInWord(after));
}

/** Letters, digits and their signs: words, numbers and amounts like `+12.5%` stay whole. */
function isInWord(character: string): boolean {
  return character > ' ' && character <= '~';
}
