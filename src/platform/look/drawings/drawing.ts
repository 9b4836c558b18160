import type { Texture } from 'pixi.js';
import type { Dye } from '../hue';
import { boxOf, findBox, markupOf } from './art-folders';
import { drawingHost } from './drawing-host';
import { type Cut, maxSide, type SheetPlan } from './drawn-sheet';
import { type Frame, framed } from './framed';
import { useSheet } from './shared-sheets';
import { colour, type DrawingColours, dyeHues, svgDocument } from './svg';

interface DrawingOptions {
  /** How large it is shown, when that is not its own size. */
  scale?: number;
  /** For the few drawings that leave colours open: `fx/ring` takes those of a side. */
  colours?: DrawingColours;
  /** Another colour for what is of jade. */
  stone?: Dye;
  /** Lays a frame over the edge of a drawing that fills its box. */
  frame?: Frame;
}

/** The hues of jade and other green stones. */
const jade = [85, 200] as const;

/** Figures turn and grow. */
const figureDensity = 2;
/** Shares of the display's pixels that do, as pictures side by side show: for scenery, and for effects that fill a screen. */
const sceneryShare = 0.75;
const effectShare = 0.6;
const effectFolders = ['fx', 'strike'];
/** Up to this size a drawing is a thing that is looked at closely. */
const smallSide = 128;
const largeSide = 300;

/** Whether `art/` has this drawing: `hasDrawing('city/shop')`. */
export function hasDrawing(path: string): boolean {
  return findBox(path) !== undefined;
}

/**
 * A drawing of `art/` by folder and name, as a texture that a sprite can take at once: its size is right from
 * the start, its content appears as soon as it is drawn. A new sprite stands with the drawing's own origin (the
 * foot of a building, the middle of an effect) at its position.
 *
 * ```ts
 * const texture = drawing('city/mansion');
 * const palace = new Sprite({ texture, x: 952, y: 736 });
 * …
 * palace.destroy();
 * release(texture);
 * ```
 *
 * Every call counts as one user: {@link release} takes it back.
 */
export function drawing(path: string, options: DrawingOptions = {}): Texture {
  const [, , width, height] = boxOf(path);
  const resolution = Math.min(resolutionFor(path, options), maxSide / Math.max(width, height));
  return useDrawing(path, options, { from: 0, width, resolution });
}

/** Whether a drawing would lose its sharpness in one texture: {@link drawingPieces} keeps it. */
export function needsPieces(path: string, options: DrawingOptions = {}): boolean {
  const [, , width] = boxOf(path);
  return width * resolutionFor(path, options) > maxSide;
}

/**
 * A wide drawing in pieces from left to right, each small enough to stay sharp. Sprites of all pieces stand at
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
  // Whole pixels at every resolution in use, so that no seam shows.
  const step = Math.ceil(width / count / 4) * 4;
  return Array.from({ length: count }, (_, index) => {
    const from = index * step;
    return useDrawing(path, options, { from, width: Math.min(step, width - from), resolution });
  });
}

function resolutionFor(path: string, { scale = 1 }: DrawingOptions): number {
  const [, , width, height] = boxOf(path);
  const size = Math.max(width, height);
  // Quarters, so that nearly equal sizes share a picture.
  return Math.ceil(densityFor(path.split('/')[0], size, scale * size > largeSide) * scale * 4) / 4;
}

/** Pixels for a UI unit on the display. */
function densityFor(folder: string, size: number, isLarge: boolean): number {
  const { density } = drawingHost();
  if (folder === 'figure' && !isLarge) return figureDensity;
  if (effectFolders.includes(folder)) {
    return isLarge ? Math.max(effectShare * density, 1) : Math.max(sceneryShare * density, 1.25);
  }
  // Coarse displays would show it.
  return size > smallSide ? Math.max(sceneryShare * density, Math.min(density, 1.25)) : density;
}

/** The columns of a drawing that one texture shows. */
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
