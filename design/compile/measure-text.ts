/*
 * Measures texts outside the client by running the platform's layout on a canvas context.
 * Importing the module registers that context, so `measureText` needs no further setup.
 */
import '../../test/headless/own-fonts';
import { createCanvas } from '@napi-rs/canvas';
import { textStyles } from '#platform/look/text-styles';
import { setMeasuringContext } from '#platform/text/font-metrics';
import { parseMarkup } from '#platform/text/markup';
import { fillTemplate } from '#platform/text/template';
import { layOut } from '#platform/text/text-layout';
import { resizeStyle } from '#platform/text/text-style';
import type { TextChild } from '#platform/ui/design-data';
import '../../test/headless/fonts';
import type { Size } from './flex-tree';

type MeasuredText = Pick<TextChild, 'text' | 'style' | 'size' | 'rich' | 'fit'>;

// One pixel is enough, since the canvas only lends its context for measuring.
setMeasuringContext(createCanvas(1, 1).getContext('2d'));

/** Returns a text's size at an available width, with the client's own text layout. */
export function measureText({ text, style, size, rich, fit }: MeasuredText, available: number): Size {
  const textStyle = resizeStyle(textStyles[style], size);
  const filled = fillTemplate(text);
  const pieces = rich ? parseMarkup(filled, textStyle) : [{ text: filled, style: textStyle }];
  const { width, height } = layOut(pieces, {
    width: available,
    tooLong: fit === 'wrap' ? 'wrap' : undefined,
  });
  // Rounds up so that the box is never smaller than the text: 40.2 becomes 41.
  return { width: Math.ceil(width), height: Math.ceil(height) };
}
