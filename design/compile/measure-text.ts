import '../../test/headless/own-fonts';
import { createCanvas } from '@napi-rs/canvas';
import { fontStack } from '../../src/platform/look/fonts';
import { type TextLook, textStyles } from '../../src/platform/look/text-styles';
import type { TextChild } from '../../src/platform/ui/design-data';
import '../../test/headless/fonts';
import type { Size } from './flex-tree';

type MeasuredText = Pick<TextChild, 'text' | 'style' | 'size' | 'rich' | 'fit'>;

const context = createCanvas(8, 8).getContext('2d');

/** How large a text is when it has this width to itself. */
export function measureText({ text, style, size, rich, fit }: MeasuredText, available: number): Size {
  const look: TextLook = textStyles[style];
  const fontSize = size ?? look.size;
  context.font = `${fontSize}px ${fontStack(look.family).join(', ')}`;
  const widthOf = (words: string): number =>
    context.measureText(words).width + (look.letterSpacing ?? 0) * words.length;
  const lines = shownWords(text, rich).split('\n');
  const count =
    fit === 'wrap'
      ? lines.reduce((sum, line) => sum + countLines(line, available, widthOf), 0)
      : lines.length;
  const { fontBoundingBoxAscent: ascent, fontBoundingBoxDescent: descent } = context.measureText('国');
  const lineHeight = look.lineHeight ? (look.lineHeight * fontSize) / look.size : ascent + descent;
  // Measures have a little noise: four characters of 26 are no wider than 104.
  const width = Math.ceil(Math.max(...lines.map(widthOf)) - 0.01);
  return {
    width: fit === 'wrap' ? Math.min(width, available) : width,
    height: Math.ceil(count * lineHeight),
  };
}

/** Templates show what they are filled with at first, and markup is not seen. */
function shownWords(text: string, rich = false): string {
  const filled = text.replaceAll(/\{\w+=([^}]*)\}/g, '$1');
  return rich ? filled.replaceAll(/<br\s*\/?>/g, '\n').replaceAll(/<[^>]*>|\[\/?[a-z][^\]]*\]/g, '') : filled;
}

/** Lines break between any two characters but within a word or a number. */
function countLines(line: string, available: number, widthOf: (words: string) => number): number {
  let count = 1;
  let at = 0;
  for (const [piece] of line.matchAll(/[\w.,%+-]+|./gsu)) {
    const width = widthOf(piece);
    if (at && at + width > available) {
      count++;
      at = 0;
    }
    at += width;
  }
  return count;
}
