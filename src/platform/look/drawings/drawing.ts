import type { Texture } from 'pixi.js';
import type { Dye } from '../hue';
import { boxOf, findBox, markupOf } from './art-folders';
import { drawingHost } from './drawing-host';
import { type Cut, maxSide, type SheetPlan } from './drawn-sheet';
import { type Frame, framed } from './framed';
import { useSheet } from './shared-sheets';
import { colour, type DrawingColours, dyeHues, svgDocument } from './svg';

interface DrawingOptions {
  /** Scale at which it is shown. Default: 1. */
  scale?: number;
  /** Values for the colour tokens that a few drawings have. `fx/ring` needs those of a side. */
  colours?: DrawingColours;
  /** Colour that replaces the greens of jade. */
  stone?: Dye;
  /** Draws a frame over the edge. For drawings that fill their box. */
  frame?: Frame;
}

/** Range of hues that counts as jade, in degrees. */
const jade = [85, 200] as const;

/** Pixels per UI unit. Higher than the display's density, because figures rotate and scale. */
const figureDensity = 2;
/**
 * Share of the display's density that is enough for scenery, and for effects that fill a screen. Found by comparing
 * pictures.
 */
const sceneryDensityShare = 0.75;
const effectDensityShare = 0.6;
const effectFolders = ['fx', 'strike'];
/** Up to this size in UI units, a drawing needs the display's full density. */
const maxSmallSide = 128;
const minLargeSide = 300;

/** Whether `art/` has this drawing: `hasDrawing('city/shop')`. */
export function hasDrawing(path: string): boolean {
  return findBox(path) !== undefined;
}

/**
 * Returns a drawing of `art/` as a texture. Its size is known immediately, its content appears once it is drawn. A new
 * sprite is anchored at the drawing's own origin, such as the foot of a building or the centre of an effect.
 *
 * ```ts
 * const texture = drawing('city/mansion');
 * const palace = new Sprite({ texture, x: 952, y: 736 });
 * …
 * palace.destroy();
 * release(texture);
 * ```
 *
 * Every call adds a user of the texture; {@link release} removes it.
 */
export function drawing(path: string, options: DrawingOptions = {}): Texture {
  const [, , width, height] = boxOf(path);
  const resolution = Math.min(resolutionFor(path, options), maxSide / Math.max(width, height));
  return useDrawing(path, options, { from: 0, width, resolution });
}

/** Whether a drawing is too large to be sharp in a single texture. Use {@link drawingPieces} then. */
export function needsPieces(path: string, options: DrawingOptions = {}): boolean {
  const [, , width] = boxOf(path);
  return width * resolutionFor(path, options) > maxSide;
}

/**
 * Returns a wide drawing in pieces from left to right, each small enough to be sharp. The sprites of all pieces have
 * the same position.
 *
 * ```ts
 * for (const piece of drawingPieces('city/layer-6-street')) street.addChild(new Sprite(piece));
 * ```
 */
export function drawingPieces(path: string, options: DrawingOptions = {}): Texture[] {
  const [, , width] = boxOf(path);
  const resolution = resolutionFor(path, options);
  const count = Math.ceil((width * resolution) / maxSide);
  // A multiple of 4 gives whole pixels at every resolution in use, so that no seams show.
  const step = Math.ceil(width / count / 4) * 4;
  return Array.from({ length: count }, (_, index) => {
    const from = index * step;
    return useDrawing(path, options, { from, width: Math.min(step, width - from), resolution });
  });
}

function resolutionFor(path: string, { scale = 1 }: DrawingOptions): number {
  const [, , width, height] = boxOf(path);
  const size = Math.max(width, height);
  // Rounded up to quarters, so that similar sizes share a texture.
  return Math.ceil(densityFor(path.split('/')[0], size, scale * size > minLargeSide) * scale * 4) / 4;
}

/** Returns the pixels per UI unit for a drawing at scale 1. */
function densityFor(folder: string, size: number, isLarge: boolean): number {
  const { density } = drawingHost();
  if (folder === 'figure' && !isLarge) return figureDensity;
  if (effectFolders.includes(folder)) {
    return isLarge
      ? Math.max(effectDensityShare * density, 1)
      : Math.max(sceneryDensityShare * density, 1.25);
  }
  // Displays with a low density need all their pixels.
  return size > maxSmallSide ? Math.max(sceneryDensityShare * density, Math.min(density, 1.25)) : density;
}

/** The part of a drawing in one texture: all rows, from one column to another. */
interface Columns {
  from: number;
  width: number;
  resolution: number;
}

function useDrawing(path: string, options: DrawingOptions, columns: Columns): Texture {
  const { colours = {}, frame, stone } = options;
  const key = [
    path,
    columns.from,
    columns.resolution,
    frame,
    stone?.hue,
    stone?.strength,
    ...Object.values(colours),
  ].join(' ');
  return useSheet(key, () => planDrawing(path, options, columns))[0];
}

function planDrawing(
  path: string,
  { colours = {}, frame, stone }: DrawingOptions,
  { from, width, resolution }: Columns,
): SheetPlan {
  const [left, y, , height, filledTop = y, filledHeight = height] = boxOf(path);
  const x = left + from;
  const cut: Cut = {
    frame: { x: 0, y: 0, width, height: filledHeight },
    anchor: { x: -x / width, y: -y / height },
    whole: filledHeight < height ? { width, height, top: filledTop - y } : undefined,
  };
  return {
    resolution,
    cuts: [cut],
    prepare: async () => {
      const drawn = colour(await markupOf(path), colours);
      const markup = stone ? dyeHues(drawn, jade, stone) : drawn;
      const box = { x, y: filledTop, width, height: filledHeight };
      const svg = svgDocument(frame ? framed(markup, box, frame) : markup, box, resolution);
      return () => drawingHost().draw(svg);
    },
  };
}
