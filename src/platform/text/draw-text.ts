/*
 * Turns a laid-out text into tinted glyph textures and underline rectangles in one graphics
 * context. The units of a line are walked with a brush, which picks a glyph set and tint from the
 * style. Glyphs missing from the atlas are painted on request and reach the graphics card in one
 * upload at the end.
 */
import type { GraphicsContext } from 'pixi.js';
import type { TextStyle } from '../look/text-styles';
import { type GlyphSet, glyphSet, uploadGlyphs } from './glyphs';
import { textDensity } from './text-density';
import type { TextLayout, TextLine } from './text-layout';

const white = '#FFFFFF';

/** Draws a text's characters and underlines. The caller draws its pictures. */
export function drawText(context: GraphicsContext, { lines }: TextLayout): void {
  context.clear();
  // Outlines are drawn first, so that they don't cover neighbouring characters.
  for (const line of lines) {
    drawCharacters(context, line, ({ family, size, stroke, strokeWidth }) => {
      return stroke ? { set: glyphSet({ family, size, outline: strokeWidth }), tint: stroke } : undefined;
    });
  }
  for (const line of lines) {
    drawCharacters(context, line, ({ family, size, fill }) => {
      // A gradient is already painted into its glyphs, and a white tint leaves those colours
      // unchanged.
      return typeof fill === 'string'
        ? { set: glyphSet({ family, size }), tint: fill }
        : { set: glyphSet({ family, size, colours: fill }), tint: white };
    });
    underline(context, line);
  }
  // New glyphs may exist only on the atlas canvas until now, so this has to come after both loops.
  uploadGlyphs();
}

interface Brush {
  set: GlyphSet;
  tint: string;
}

function drawCharacters(
  context: GraphicsContext,
  { left, top, units }: TextLine,
  brushFor: (style: TextStyle) => Brush | undefined,
): void {
  let style: TextStyle | undefined;
  let brush: Brush | undefined;
  for (const { character, piece, x, y } of units) {
    // Compares by identity, so a run of units sharing a style object looks up its glyph set once.
    if (piece.style !== style) {
      style = piece.style;
      brush = brushFor(style);
    }
    if (!brush || piece.picture || character === ' ') continue;
    const glyph = brush.set.get(character);
    const { stretch = 1 } = piece.style;
    const glyphLeft = toPixel(left + x) + glyph.left * stretch;
    const glyphTop = toPixel(top + y) + glyph.top;
    context.texture(glyph.texture, brush.tint, glyphLeft, glyphTop, glyph.width * stretch, glyph.height);
  }
}

/** Rounds a position to whole pixels, because characters would be blurred otherwise. */
function toPixel(place: number): number {
  // At density 2, 10.3 becomes round(20.6) / 2 = 10.5.
  const density = textDensity();
  return Math.round(place * density) / density;
}

function underline(context: GraphicsContext, { left, top, units }: TextLine): void {
  for (const { piece, x, y, width } of units) {
    if (!piece.underlined || piece.picture) continue;
    const { size, fill } = piece.style;
    context.rect(left + x, toPixel(top + y + size * 0.14), width, Math.max(size / 16, 1));
    context.fill(typeof fill === 'string' ? fill : fill[0]);
  }
}
