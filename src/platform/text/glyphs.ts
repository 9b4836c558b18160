import type { FontFamily } from '../look/fonts';
import { isCharacterLoading } from '../look/load-fonts';
import { cssFont, metricsOf } from './font-metrics';
import { GlyphSheets, type SheetPicture } from './glyph-sheets';
import { textDensity, textsOutdated } from './text-density';

/** A drawn character and the position of its picture, relative to the character's origin on the baseline. */
interface Glyph extends SheetPicture {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Look of a character. Fill and outline are white, to be tinted. `colours` is a vertical gradient instead. */
interface GlyphPaint {
  family: FontFamily;
  size: number;
  outline?: number;
  colours?: readonly string[];
}

let sheets = new GlyphSheets(textDensity());
const sets = new Map<string, GlyphSet>();

textsOutdated.add(() => {
  sheets = new GlyphSheets(textDensity());
  sets.clear();
});

/** Returns the characters with this look. Each is drawn once, on first use. */
export function glyphSet(paint: GlyphPaint): GlyphSet {
  const key = `${paint.family} ${paint.size} ${paint.outline ?? ''} ${paint.colours ?? ''}`;
  let set = sets.get(key);
  if (!set) {
    set = new GlyphSet(paint);
    sets.set(key, set);
  }
  return set;
}

/** Call this when a text has requested all its characters, before it is rendered. */
export function uploadGlyphs(): void {
  sheets.upload();
}

export class GlyphSet {
  private readonly glyphs = new Map<string, Glyph>();

  constructor(private readonly paint: GlyphPaint) {}

  get(character: string): Glyph {
    let glyph = this.glyphs.get(character);
    if (!glyph) {
      glyph = this.draw(character);
      this.glyphs.set(character, glyph);
    }
    sheets.use(glyph);
    return glyph;
  }

  private draw(character: string): Glyph {
    const density = textDensity();
    const { family, size, outline = 0 } = this.paint;
    const reach = metricsOf(family).measure(character);
    // One more pixel for soft edges.
    const pixels = (share: number): number => Math.ceil((share * size + outline / 2) * density) + 1;
    const left = pixels(reach.left);
    const top = pixels(reach.above);
    const width = left + pixels(reach.right);
    const height = top + pixels(reach.below);
    const picture = sheets.draw(
      { width, height },
      (context, x, y) => {
        if (isCharacterLoading(family, character)) return;
        context.font = cssFont(family, size * density);
        this.write(context, character, x + left, y + top);
      },
      () => this.glyphs.delete(character),
    );
    return {
      ...picture,
      left: -left / density,
      top: -top / density,
      width: width / density,
      height: height / density,
    };
  }

  private write(context: CanvasRenderingContext2D, character: string, x: number, baseline: number): void {
    const { outline, colours } = this.paint;
    if (outline) {
      context.strokeStyle = '#FFFFFF';
      context.lineWidth = outline * textDensity();
      context.lineJoin = 'round';
      context.strokeText(character, x, baseline);
      return;
    }
    context.fillStyle = colours ? this.shades(context, baseline, colours) : '#FFFFFF';
    context.fillText(character, x, baseline);
  }

  /**
   * Creates a gradient over the height of a Chinese character, so that all characters of a line have the same colours.
   */
  private shades(
    context: CanvasRenderingContext2D,
    baseline: number,
    colours: readonly string[],
  ): CanvasGradient {
    const size = this.paint.size * textDensity();
    const middle = baseline - metricsOf(this.paint.family).middle * size;
    const shades = context.createLinearGradient(0, middle - size * 0.45, 0, middle + size * 0.45);
    for (const [index, colour] of colours.entries()) {
      shades.addColorStop(index / (colours.length - 1), colour);
    }
    return shades;
  }
}
