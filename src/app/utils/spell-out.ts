const digits = [...'零一二三四五六七八九'];

/** Spells out a number below 100: 十二 for 12, 二十 for 20. */
export function spellOut(number: number): string {
  if (number < 10) return digits[number];
  const [tens, ones] = [Math.floor(number / 10), number % 10];
  return `${tens > 1 ? digits[tens] : ''}十${ones ? digits[ones] : ''}`;
}
