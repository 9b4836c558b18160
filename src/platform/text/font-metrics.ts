import { type FontFamily, fontStack, weightOf } from '../look/fonts';
import { textsOutdated } from './text-density';

/** Measurements of a font, as shares of its size. */
interface FontMetrics {
  lineHeight: number;
  /** Distance between the baseline and the vertical centre of the characters. */
  middle: number;
  measure(character: string): CharacterMetrics;
}

/** `width` is the distance to the next character, the other values are the character's extent from its origin. */
interface CharacterMetrics {
  width: number;
  left: number;
  right: number;
  above: number;
  below: number;
}

const measuredSize = 100;
const metrics = new Map<FontFamily, FontMetrics>();
let context: Pick<CanvasRenderingContext2D, 'font' | 'measureText'> | undefined;

/** Sets the canvas for measurements. Needed without a page, as when designs are compiled. */
export function setMeasuringContext(canvas: typeof context): void {
  context = canvas;
}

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
  return `${weightOf(family)} ${size}px ${fontStack(family).join(', ')}`;
}

/** Chinese characters have the same size in all fonts of the game, so thousands needn't be measured. */
const chinese: CharacterMetrics = { width: 1, left: 0.02, right: 1.02, above: 0.9, below: 0.17 };

function measureFont(family: FontFamily): FontMetrics {
  const font = cssFont(family, measuredSize);
  const sample = measureText('国', font);
  const known = new Map<string, CharacterMetrics>();
  return {
    lineHeight: (sample.fontBoundingBoxAscent + sample.fontBoundingBoxDescent) / measuredSize,
    middle: (sample.actualBoundingBoxAscent - sample.actualBoundingBoxDescent) / 2 / measuredSize,
    measure(character) {
      if (character >= '一' && character <= '龥') return chinese;
      let measures = known.get(character);
      if (!measures) {
        measures = measureCharacter(character, font);
        known.set(character, measures);
      }
      return measures;
    },
  };
}

function measureCharacter(character: string, font: string): CharacterMetrics {
  const measured = measureText(character, font);
  return {
    width: measured.width / measuredSize,
    left: measured.actualBoundingBoxLeft / measuredSize,
    right: measured.actualBoundingBoxRight / measuredSize,
    above: measured.actualBoundingBoxAscent / measuredSize,
    below: measured.actualBoundingBoxDescent / measuredSize,
  };
}

function measureText(text: string, font: string): TextMetrics {
  context ??= document.createElement('canvas').getContext('2d')!;
  context.font = font;
  return context.measureText(text);
}
