import { CanvasSource, DOMAdapter, Rectangle, Texture } from 'pixi.js';
import type { Layer } from './layer';

/** Texture pixels for a UI unit, so that drawings stay sharp on dense displays. */
const resolution = 2;

/** What a texture is made from. */
export interface Drawing {
  width: number;
  height: number;
  /** From back to front. */
  layers: readonly Layer[];
  /** Room around the box for shadows and soft edges; without it the edges are solid. */
  margin?: number;
  /** The edges that keep their size when the drawing is stretched: left, top, right, bottom. */
  slices?: Slices;
}

export type Slices = readonly [left: number, top: number, right: number, bottom: number];

/** Draws one texture on a canvas of its own. A large one can do with a lower density. */
export function bake(drawing: Drawing, density = resolution): Texture {
  const { width, height } = fullSize(drawing);
  const { canvas, context } = createCanvas(width * density, height * density);
  draw(context, drawing, { x: 0, y: 0, density });
  return new Texture({ source: new CanvasSource({ resource: canvas, resolution: density }) });
}

/** Draws again what {@link bake} made, when something that it shows has arrived since. */
export function redraw({ source }: Texture, drawing: Drawing): void {
  const canvas = source.resource as HTMLCanvasElement;
  const context = canvas.getContext('2d')!;
  context.clearRect(0, 0, canvas.width, canvas.height);
  draw(context, drawing, { x: 0, y: 0, density: source.resolution });
  source.update();
}

/** Pixels between two drawings in a sheet: a drawing's edge is repeated over half of them. */
const gap = 4;
const sheetWidth = 2048;

/** Draws many textures on one canvas, so that they can be rendered in one batch. */
export function bakeSheet(drawings: readonly Drawing[]): Texture[] {
  const { frames, height } = arrange(drawings);
  const { canvas, context } = createCanvas(sheetWidth, height);
  const source = new CanvasSource({ resource: canvas, resolution });
  return drawings.map((drawing, index) => {
    const { x, y, width, height } = frames[index];
    draw(context, drawing, { x, y, density: resolution });
    const frame = [x, y, width, height].map(pixels => pixels / resolution);
    return new Texture({ source, frame: new Rectangle(...frame) });
  });
}

/** Fills rows from the lowest drawings to the highest. */
function arrange(drawings: readonly Drawing[]): { frames: Rectangle[]; height: number } {
  const frames = drawings.map(drawing => {
    const { width, height } = fullSize(drawing);
    return new Rectangle(0, 0, width * resolution, height * resolution);
  });
  let x = gap;
  let y = gap;
  let rowHeight = 0;
  for (const frame of [...frames].sort((a, b) => a.height - b.height)) {
    if (x + frame.width + gap > sheetWidth) {
      x = gap;
      y += rowHeight + gap;
    }
    frame.x = x;
    frame.y = y;
    x += frame.width + gap;
    rowHeight = frame.height;
  }
  return { frames, height: y + rowHeight + gap };
}

function fullSize({ width, height, margin = 0 }: Drawing): { width: number; height: number } {
  return { width: Math.ceil(width + 2 * margin), height: Math.ceil(height + 2 * margin) };
}

/** Draws at a place on the canvas, given in pixels. */
function draw(
  context: CanvasRenderingContext2D,
  drawing: Drawing,
  { x, y, density }: { x: number; y: number; density: number },
): void {
  const { width, height, margin = 0, slices, layers } = drawing;
  const full = fullSize(drawing);
  // A solid edge is drawn a pixel too far, or it would fade into the gap when it is stretched.
  const spill = margin ? 0 : 1;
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

function createCanvas(
  width: number,
  height: number,
): { canvas: HTMLCanvasElement; context: CanvasRenderingContext2D } {
  const canvas = DOMAdapter.get().createCanvas(Math.ceil(width), Math.ceil(height)) as HTMLCanvasElement;
  return { canvas, context: canvas.getContext('2d')! };
}
