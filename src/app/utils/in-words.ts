const digits = [...'零一二三四五六七八九'];

/** A number below twenty as it is spoken: 十二 for 12. */
export const inWords = (number: number): string =>
  number < 10 ? digits[number] : `十${number > 10 ? digits[number - 10] : ''}`;
