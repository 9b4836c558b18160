import { Rectangle, Texture } from 'pixi.js';
import { createCanvas } from '../look/paint/create-canvas';
import { GlyphCanvas } from './glyph-canvas';

const sheetWidth = 1024;
const sheetHeight = 512;
/** Some 2500 characters on the densest displays. */
const maxSheets = 16;
/** A picture may lie in a row that is this many pixels higher. */
const looseness = 6;
/** Keeps the neighbour's edge out of a picture that is scaled. */
const gap = 1;

/** A small picture on a sheet. */
export interface SheetPicture {
  texture: Texture;
  sheet: Sheet;
}

interface Sheet {
  context: CanvasRenderingContext2D;
  source: GlyphCanvas;
  /** Where the next row begins. */
  free: number;
  /** When one of its pictures was last used, counted in uses. */
  lastUse: number;
  /** Tells the owners of its pictures that they are gone. */
  forget: (() => void)[];
}

interface Row {
  sheet: Sheet;
  x: number;
  y: number;
  height: number;
}

/**
 * Small pictures that are drawn one by one and lie close together on few canvases, so that many draw as one.
 *
 * When there are too many sheets, the one that was not used for longest is given up. Whatever shows a picture of
 * it keeps it, and the renderer lets go of it when nothing has shown it for a while.
 */
export class GlyphSheets {
  private sheets: Sheet[] = [];
  private rows: Row[] = [];
  private uses = 0;
  private readonly changed = new Set<GlyphCanvas>();

  constructor(private readonly density: number) {}

  /** Calls `paint` with the upper left corner of a free place, all in pixels; `forget` when the picture is given up. */
  draw(
    { width, height }: { width: number; height: number },
    paint: (context: CanvasRenderingContext2D, x: number, y: number) => void,
    forget: () => void,
  ): SheetPicture {
    const row = this.rowFor(width, height);
    const { sheet } = row;
    paint(sheet.context, row.x, row.y);
    sheet.forget.push(forget);
    sheet.source.addChange(row.x, row.y, width, height);
    this.changed.add(sheet.source);
    const frame = [row.x, row.y, width, height].map(pixels => pixels / this.density);
    row.x += width + gap;
    return { texture: new Texture({ source: sheet.source, frame: new Rectangle(...frame) }), sheet };
  }

  /** Sends what was drawn to the graphics card. To be called before the pictures are. */
  upload(): void {
    for (const source of this.changed) source.uploadChanges();
    this.changed.clear();
  }

  /** Keeps a picture's sheet from being given up soon. */
  use({ sheet }: SheetPicture): void {
    sheet.lastUse = ++this.uses;
  }

  private rowFor(width: number, height: number): Row {
    const fitting = this.rows.find(
      row =>
        row.height >= height &&
        row.height <= height + looseness &&
        row.x + width <= row.sheet.source.pixelWidth,
    );
    if (fitting) return fitting;
    const last = this.sheets.at(-1);
    const sheet = last && last.free + height <= last.source.pixelHeight ? last : this.addSheet(width, height);
    const row = { sheet, x: 0, y: sheet.free, height };
    sheet.free += height + gap;
    this.rows.push(row);
    return row;
  }

  private addSheet(width: number, height: number): Sheet {
    if (this.sheets.length === maxSheets) this.giveUpOldest();
    const context = createCanvas(Math.max(sheetWidth, width), Math.max(sheetHeight, height));
    const source = new GlyphCanvas({
      resource: context.canvas,
      resolution: this.density,
      autoGarbageCollect: true,
    });
    const sheet = { context, source, free: 0, lastUse: ++this.uses, forget: [] };
    this.sheets.push(sheet);
    return sheet;
  }

  private giveUpOldest(): void {
    const oldest = this.sheets.reduce((a, b) => (b.lastUse < a.lastUse ? b : a));
    this.sheets = this.sheets.filter(sheet => sheet !== oldest);
    this.rows = this.rows.filter(row => row.sheet !== oldest);
    for (const forget of oldest.forget) forget();
  }
}
