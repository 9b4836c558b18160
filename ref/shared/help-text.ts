import type { NormalInfoType } from '#app/enum/help-text';

/** The text of a help button: a title and several lines. */
export function helpText(key: NormalInfoType, title: string, ...lines: string[]) {
  return { key, desc: `<ul/>${title}${lines.map(line => `<li/>${line}`).join('')}` };
}
