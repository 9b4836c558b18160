import { DOMAdapter } from 'pixi.js';
import { type FontFamily, fontStack } from '../look/fonts';
import { textsOutdated } from './text-density';

/** The measures of a font, as shares of its size. */
export interface FontMetrics {
  lineHeight: number;
  /** How far Chinese characters reach above the baseline, and below it. */
  above: number;
  below: number;
  widthOf(character: string): number;
}

const measuredSize = 100;
const metrics = new Map<FontFamily, FontMetrics>();
let context: CanvasRenderingContext2D | undefined;

textsOutdated.add(() => metrics.clear());

export function metricsOf(family: FontFamily): FontMetrics {
  let known = metrics.get(family);
  if (!known) {
    known = measureFont(family);
    metrics.set(family, known);
  }
  return known;
}

export function cssFont(family: FontFamily, size: number): string {
  return `${size}px ${fontStack(family).join(', ')}`;
}

export function measure(text: string, font: string): TextMetrics {
  context ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D;
  context.font = font;
  return context.measureText(text);
}

function measureFont(family: FontFamily): FontMetrics {
  const font = cssFont(family, measuredSize);
  const whole = measure('国', font);
  const chineseWidth = whole.width / measuredSize;
  const widths = new Map<string, number>();
  return {
    lineHeight: (whole.fontBoundingBoxAscent + whole.fontBoundingBoxDescent) / measuredSize,
    above: whole.actualBoundingBoxAscent / measuredSize,
    below: whole.actualBoundingBoxDescent / measuredSize,
    widthOf(character) {
      // All of them are equally wide, and there are thousands.
      if (character >= '一' && character <= '龥') return chineseWidth;
      let width = widths.get(character);
      if (width === undefined) {
        width = measure(character, font).width / measuredSize;
        widths.set(character, width);
      }
      return width;
    },
  };
}
