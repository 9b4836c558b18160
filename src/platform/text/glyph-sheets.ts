import { Rectangle, Texture } from 'pixi.js';
import { createCanvas } from '../look/paint/create-canvas';
import { GlyphCanvas } from './glyph-canvas';

const sheetWidth = 1024;
const sheetHeight = 512;
/** Enough for about 2500 characters on the densest displays. */
const maxSheets = 16;
/** Maximum pixels by which a row may be higher than a picture in it. */
const maxRowSlack = 6;
/** Pixels between two pictures, so that edges don't mix when they are scaled. */
const gap = 1;

export interface SheetPicture {
  texture: Texture;
  sheet: Sheet;
}

interface Sheet {
  context: CanvasRenderingContext2D;
  source: GlyphCanvas;
  /** Position of the next row in pixels. */
  free: number;
  /** Value of the usage counter when one of its pictures was last used. */
  lastUse: number;
  /** Callbacks that tell the owners of its pictures that they were removed. */
  onEvict: (() => void)[];
}

interface Row {
  sheet: Sheet;
  x: number;
  y: number;
  height: number;
}

/**
 * A texture atlas for small pictures that are drawn one by one, so that they can be rendered in few batches.
 *
 * If there are too many sheets, the least recently used one is removed. Objects that still show its pictures keep it,
 * and the renderer unloads it when it hasn't been visible for a while.
 */
export class GlyphSheets {
  private sheets: Sheet[] = [];
  private rows: Row[] = [];
  private uses = 0;
  private readonly changed = new Set<GlyphCanvas>();

  constructor(private readonly density: number) {}

  /**
   * Adds a picture.
   *
   * @param paint - draws it at a position in pixels
   * @param forget - called when the picture was removed from the atlas
   */
  draw(
    { width, height }: { width: number; height: number },
    paint: (context: CanvasRenderingContext2D, x: number, y: number) => void,
    forget: () => void,
  ): SheetPicture {
    const row = this.rowFor(width, height);
    const { sheet } = row;
    paint(sheet.context, row.x, row.y);
    sheet.onEvict.push(forget);
    sheet.source.addChange(row.x, row.y, width, height);
    this.changed.add(sheet.source);
    const frame = [row.x, row.y, width, height].map(pixels => pixels / this.density);
    row.x += width + gap;
    return { texture: new Texture({ source: sheet.source, frame: new Rectangle(...frame) }), sheet };
  }

  /** Uploads the changes to the graphics card. Call it before the pictures are rendered. */
  upload(): void {
    for (const source of this.changed) source.uploadChanges();
    this.changed.clear();
  }

  /** Marks a picture's sheet as recently used. */
  use({ sheet }: SheetPicture): void {
    sheet.lastUse = ++this.uses;
  }

  private rowFor(width: number, height: number): Row {
    const fitting = this.rows.find(
      row =>
        row.height >= height &&
        row.height <= height + maxRowSlack &&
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
    if (this.sheets.length === maxSheets) this.evictOldest();
    const context = createCanvas(Math.max(sheetWidth, width), Math.max(sheetHeight, height));
    const source = new GlyphCanvas({
      resource: context.canvas,
      resolution: this.density,
      autoGarbageCollect: true,
    });
    const sheet = { context, source, free: 0, lastUse: ++this.uses, onEvict: [] };
    this.sheets.push(sheet);
    return sheet;
  }

  private evictOldest(): void {
    const oldest = this.sheets.reduce((a, b) => (b.lastUse < a.lastUse ? b : a));
    this.sheets = this.sheets.filter(sheet => sheet !== oldest);
    this.rows = this.rows.filter(row => row.sheet !== oldest);
    for (const forget of oldest.onEvict) forget();
  }
}
