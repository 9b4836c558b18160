import type { NormalInfoType } from '#app/enum/help-text';

/** The text behind a help button: a title with lines below it. */
export function helpText(key: NormalInfoType, title: string, ...lines: string[]) {
  return { key, desc: `<ul/>${title}${lines.map(line => `<li/>${line}`).join('')}` };
}
