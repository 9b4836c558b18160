const emoji =
  /\p{Emoji}\uFE0F\u20E3?|\p{Emoji_Presentation}|\p{Emoji_Modifier}|[\u200D\uFE0F\u20E3\u{E0020}-\u{E007F}]/gu;

/** Fills text templates and writes numbers. */
export class StringUtil {
  /**
   * Puts the values in place of "{0}", "{1}" and so on. A placeholder without a value stays.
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

  /** Puts the values of the list in place of each "%s" in turn. */
  static formatS(template: string, values: readonly unknown[]): string {
    let next = 0;
    return template.replace(/%s/g, placeholder =>
      next < values.length ? String(values[next++] ?? '') : placeholder,
    );
  }

  /** A number with so many decimals; with `short` set, zeros at its end are left out: "12.5", "3". */
  static numbebrToFloatStr(value: number, decimals: number, short = false): string {
    const text = value.toFixed(decimals);
    return short ? String(Number(text)) : text;
  }

  /** The text without its emoji. */
  static forbidEmoji(text: string): string {
    return text.replace(emoji, '');
  }
}
