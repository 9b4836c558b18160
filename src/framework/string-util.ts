const emoji =
  /\p{Emoji}\uFE0F\u20E3?|\p{Emoji_Presentation}|\p{Emoji_Modifier}|[\u200D\uFE0F\u20E3\u{E0020}-\u{E007F}]/gu;

/** Formats texts and numbers. */
export class StringUtil {
  /**
   * Replaces "{0}", "{1}" and so on by the values. A placeholder without a value stays.
   *
   * ```ts
   * StringUtil.format('第{0}关', 12);
   * ```
   */
  static format(template: string, ...values: unknown[]): string {
    return template.replace(/\{(\d+)\}/g, (placeholder, index) =>
      Number(index) < values.length ? String(values[index] ?? '') : placeholder,
    );
  }

  /** Replaces each "%s" by the next value of the list. */
  static formatS(template: string, values: readonly unknown[]): string {
    let next = 0;
    return template.replace(/%s/g, placeholder =>
      next < values.length ? String(values[next++] ?? '') : placeholder,
    );
  }

  /** Formats a number with a fixed number of decimals. `short` removes trailing zeros: "12.5", "3". */
  static numbebrToFloatStr(value: number, decimals: number, short = false): string {
    const text = value.toFixed(decimals);
    return short ? String(Number(text)) : text;
  }

  /** Removes emoji from a text. */
  static forbidEmoji(text: string): string {
    return text.replace(emoji, '');
  }
}
