import { Rectangle, Texture } from 'pixi.js';
import type { Box } from './box';
import type { Layer } from './layer';
import { PaintedCanvas } from './painted-canvas';

/** Default pixels per UI unit, so that drawings are sharp on dense displays. */
const resolution = 2;

/** The layers and size of a texture to paint. */
export interface Drawing {
  width: number;
  height: number;
  /** Layers from back to front. */
  layers: readonly Layer[];
  /** Space around the box for shadows and soft edges. Default: 0, with hard edges. */
  margin?: number;
  /** Width of the edges that keep their size when the drawing is stretched: left, top, right, bottom. */
  slices?: Slices;
}

type Slices = readonly [left: number, top: number, right: number, bottom: number];

/**
 * Paints one texture on a canvas of its own.
 *
 * @param density - pixels per UI unit. Large drawings can use fewer.
 */
export function bake(drawing: Drawing, density = resolution): Texture {
  const { width, height } = fullSize(drawing);
  // Frees the graphics memory of textures that haven't been visible for a while.
  const options = { resolution: density, autoGarbageCollect: true };
  const source = new PaintedCanvas(
    { width: width * density, height: height * density, ...options },
    context => draw(context, drawing, { x: 0, y: 0, density }),
  );
  return new Texture({ source });
}

/** Space between two drawings in a sheet, in pixels. */
const gap = 4;
/** Side of a sheet in pixels. Graphics cards of old phones don't support larger ones. */
const sheetSide = 2048;

/** Paints many textures on as few canvases as possible, so that they can be rendered in one batch. */
export function bakeSheets(drawings: readonly Drawing[]): Texture[] {
  const places = arrange(drawings);
  const sheets = new Map<number, PaintedCanvas>();
  return drawings.map((_, index) => {
    const { sheet, x, y, width, height } = places[index];
    const source = sheets.get(sheet) ?? paintSheet(drawings, places, sheet);
    sheets.set(sheet, source);
    const frame = [x, y, width, height].map(pixels => pixels / resolution);
    return new Texture({ source, frame: new Rectangle(...frame) });
  });
}

/** Paints one sheet, only as high as its content. */
function paintSheet(
  drawings: readonly Drawing[],
  places: readonly SheetPlace[],
  sheet: number,
): PaintedCanvas {
  const ends = places.filter(place => place.sheet === sheet).map(place => place.y + place.height);
  const size = { width: sheetSide, height: Math.max(...ends) + gap };
  return new PaintedCanvas({ ...size, resolution }, context => {
    for (const [index, { x, y, sheet: own }] of places.entries()) {
      // Hard edges are painted one pixel beyond the drawing. Otherwise they would fade into the gap when stretched.
      const spill = drawings[index].margin ? 0 : 1;
      if (own === sheet) draw(context, drawings[index], { x, y, density: resolution, spill });
    }
  });
}

interface SheetPlace extends Box {
  sheet: number;
}

/** Packs the drawings into rows, the lowest first. */
function arrange(drawings: readonly Drawing[]): SheetPlace[] {
  const places = drawings.map(drawing => {
    const { width, height } = fullSize(drawing);
    return { sheet: 0, x: 0, y: 0, width: width * resolution, height: height * resolution };
  });
  const next = { sheet: 0, x: gap, y: gap };
  let rowHeight = 0;
  for (const place of [...places].sort((a, b) => a.height - b.height)) {
    if (next.x + place.width + gap > sheetSide) {
      next.x = gap;
      next.y += rowHeight + gap;
    }
    if (next.y + place.height + gap > sheetSide) {
      next.sheet++;
      next.x = gap;
      next.y = gap;
    }
    Object.assign(place, next);
    next.x += place.width + gap;
    rowHeight = place.height;
  }
  return places;
}

function fullSize({ width, height, margin = 0 }: Drawing): { width: number; height: number } {
  return { width: Math.ceil(width + 2 * margin), height: Math.ceil(height + 2 * margin) };
}

/** Paints a drawing at a position in pixels, extended by `spill` pixels beyond its edges. */
function draw(
  context: CanvasRenderingContext2D,
  drawing: Drawing,
  { x, y, density, spill = 0 }: { x: number; y: number; density: number; spill?: number },
): void {
  const { width, height, margin = 0, slices, layers } = drawing;
  const full = fullSize(drawing);
  context.save();
  context.translate(x - spill, y - spill);
  context.beginPath();
  context.rect(0, 0, full.width * density + 2 * spill, full.height * density + 2 * spill);
  context.clip();
  context.scale(density + (2 * spill) / width, density + (2 * spill) / height);
  context.translate(margin, margin);
  const box = { x: 0, y: 0, width, height };
  const stretch = slices && { from: slices[1], to: height - slices[3] };
  for (const layer of layers) layer(context, { box, stretch });
  context.restore();
}
